import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { useState } from 'react';
import { Pressable } from 'react-native';
import { i18n } from '@/i18n/i18n';
import { calculateBadges, isHighAchiever } from './childBadges';
import { ProfileScreen } from './ProfileScreen';
import { readProfile, readRankings } from './profileAPI';

const CHILDREN = 'GET /guardian/students';
const [FIRST, SECOND] = [1035, 1003];
const partsOf = (child: number) =>
  ['full', 'rankings', 'subject-performance'].map((part) => `GET /guardian/students/${child}/profile/${part}`);
const countRequests = (child: number) => partsOf(child).map((route) => school.requestsTo(route).length);
const openProfile = () => renderScreen(ProfileScreen, undefined, { as: 'guardian' });
const openTab = (name: string) => act(async () => void fireEvent.press(screen.getByRole('tab', { name })));
const refuse = (route: string) => school.reply(route, 422, { success: false });

/** The screen, with a button that stands for leaving it and coming back. */
function ReopenedScreen() {
  const [visit, setVisit] = useState(1);
  return (
    <>
      <Pressable role="button" aria-label="Open again" onPress={() => setVisit(visit + 1)} />
      <ProfileScreen key={visit} />
    </>
  );
}

it('shows a kept profile while the children load, and then nothing of a child that is no longer listed', async () => {
  await renderScreen(ReopenedScreen, undefined, { as: 'guardian' });
  await screen.findByText('family1035@sample.school');
  const answer = school.hold(CHILDREN);
  school.answer(CHILDREN, [{ id: SECOND, name: 'Su Myat Oo', grade: 'Grade 2' }]);
  partsOf(SECOND).forEach(refuse);
  press('Open again');
  await screen.findByText('family1035@sample.school');
  answer();
  await screen.findByText('Could not load the data.');
  expect(countRequests(FIRST)).toEqual([1, 1, 1]);
  expect(screen.getByText('Su Myat Oo')).toBeVisible();
  expect(screen.queryByText(/1035|Su Myat Aung/)).toBeNull();
});

it('asks for what is missing when it opens again, and for everything when pulled; what had loaded stays', async () => {
  const [profile, rankings, subjects] = partsOf(FIRST) as [string, string, string];
  refuse(rankings);
  await openProfile();
  await screen.findByText('family1035@sample.school');
  await openTab('Rankings');
  expect(screen.getByText('Could not load the data.')).toBeVisible();
  screen.unmount();

  school.restore(rankings);
  await openProfile();
  await waitFor(() => expect(countRequests(FIRST)).toEqual([1, 2, 1]));
  await openTab('Rankings');
  await screen.findByText('Exam History');
  for (const route of [profile, rankings, subjects]) refuse(route);
  await pullToRefresh();
  expect(countRequests(FIRST)).toEqual([2, 3, 2]);
  expect(screen.getByText('Exam History')).toBeVisible();
  expect(screen.getByText('English Excellence')).toBeVisible();
});

it('shows what has come, but no tab that the badges could still push away', async () => {
  const answer = school.hold(partsOf(FIRST)[1] as string);
  await openProfile();
  await screen.findByText('family1035@sample.school');
  expect(screen.queryAllByRole('tab')).toEqual([]);
  answer();
  expect(await screen.findAllByRole('tab')).toHaveLength(2);
});

it('tells a new pupil that there are no rankings yet', async () => {
  school.reply(partsOf(FIRST)[1] as string, 404, { success: false, message: 'No rankings yet' });
  await openProfile();
  await screen.findByText('family1035@sample.school');
  await openTab('Rankings');
  expect(screen.getByText('No ranking data')).toBeVisible();
});

it('takes from the list of children what the profile lacks', async () => {
  const child = { id: FIRST, name: 'Su', grade: 'Grade 5', section: 'N/A', gender: 'Girl', is_class_leader: 1 };
  school.answer(CHILDREN, [child]);
  const profile = { medical: { weight: 0 }, guardian_information: { name: 'Daw Mya' } };
  school.answer(partsOf(FIRST)[0] as string, profile);
  await openProfile();
  await screen.findByText('Daw Mya');
  for (const text of ['Girl', 'Yes', 'Grade 5 • Roll #']) expect(screen.getByText(text)).toBeVisible();
});

it.each`
  rank   | leader  | grades         | badges                                                      | isPraised
  ${'2'} | ${1}    | ${['A', 'A+']} | ${['Class Rank: 2', 'Class Leader', 'Academic Excellence']} | ${true}
  ${4}   | ${true} | ${['A', 'a+']} | ${['Class Leader']}                                         | ${false}
  ${0}   | ${'0'}  | ${[]}          | ${[]}                                                       | ${false}
`('gives the badges $badges', ({ rank, leader, grades, badges, isPraised }) => {
  const given = calculateBadges(
    {
      profile: readProfile({ basic_information: { is_class_leader: leader } }),
      rankings: readRankings({ current_class_rank: rank }),
      subjects: grades.map((grade: string) => ({ name: '', grade })),
    },
    i18n.t,
  );
  expect(given.map(({ label }) => label)).toEqual(badges);
  expect(isHighAchiever(given)).toBe(isPraised);
});
