import { act, fireEvent, screen } from '@testing-library/react-native';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { Linking } from 'react-native';
import { getActiveRole } from '@/core/account/session';
import { i18n } from '@/i18n/i18n';
import {
  AdminSchoolInfoScreen,
  GuardianSchoolInfoScreen,
  StaffSchoolInfoScreen,
  TeacherSchoolInfoScreen,
} from './SchoolInfoScreen';
import { StatisticsCard } from './StatisticsCard';
import { readSchoolInfoForOffice } from './schoolInfoRecord';

const FAILED = 'Failed to load school information';
const GUARDIANS = 'GET /guardian/school-info';
const STAFF = 'GET /staff/school/info';

it.each`
  role          | Screen                      | facilities
  ${'guardian'} | ${GuardianSchoolInfoScreen} | ${0}
  ${'both'}     | ${TeacherSchoolInfoScreen}  | ${0}
  ${'staff'}    | ${StaffSchoolInfoScreen}    | ${1}
  ${'admin'}    | ${AdminSchoolInfoScreen}    | ${1}
`('tells the $role about the school', async ({ role, Screen, facilities }) => {
  await renderScreen(Screen, undefined, { as: role });
  expect(await screen.findByText('14 Padauk Lane, Garden Quarter')).toBeVisible();
  expect(screen.queryAllByText('Facilities')).toHaveLength(facilities);
});

it('leaves a teacher who is also a parent on the side of the teachers when the school refuses', async () => {
  school.reply(GUARDIANS, 403, { success: false, message: 'Active context does not allow this endpoint' });
  await renderScreen(TeacherSchoolInfoScreen, undefined, { as: 'both' });
  expect(await screen.findByText(FAILED)).toBeVisible();
  expect(await getActiveRole()).toBe('teacher');
  expect(school.requestsTo('POST /auth/switch-context')).toEqual([]);
});

it.each`
  route                       | Screen                      | status | body                                     | text
  ${GUARDIANS}                | ${GuardianSchoolInfoScreen} | ${422} | ${{ success: false, message: 'Closed' }} | ${FAILED}
  ${GUARDIANS}                | ${GuardianSchoolInfoScreen} | ${200} | ${{ success: false, message: 'Closed' }} | ${'Closed'}
  ${GUARDIANS}                | ${GuardianSchoolInfoScreen} | ${200} | ${{ success: true, message: 'Found' }}   | ${FAILED}
  ${STAFF}                    | ${StaffSchoolInfoScreen}    | ${404} | ${{ success: false, message: 'Closed' }} | ${'Closed'}
  ${'GET /admin/school/info'} | ${AdminSchoolInfoScreen}    | ${404} | ${{}}                                    | ${'School information not found'}
`('says "$text" after $status from $route, until it loads', async ({ route, Screen, status, body, text }) => {
  const role = route.split('/')[1];
  await renderScreen(Screen, undefined, { as: role });
  await screen.findByText('Padauk Garden School');
  school.reply(route, status, body);
  await pullToRefresh();
  expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Padauk Garden School')).toBeNull();

  school.restore(route);
  press('Retry');
  expect(await screen.findByText('Padauk Garden School')).toBeVisible();
});

it('reads the older form of the record, and shows what has no Myanmar text as it is', async () => {
  const contact = { phone: 9200, address: 'Lane 3', address_mm: ' ' };
  school.answer(STAFF, { name: 'Lotus School', about_us: 'By the lake', contact });
  await act(() => i18n.changeLanguage('mm'));
  await renderScreen(StaffSchoolInfoScreen, undefined, { as: 'staff' });
  expect(await screen.findByText('Lotus School')).toBeVisible();
  for (const text of ['By the lake', 'Lane 3', '9200']) expect(screen.getByText(text)).toBeVisible();

  await act(() => i18n.changeLanguage('en'));
  await screen.findByText('Lotus School');
  expect(school.requestsTo(STAFF)).toHaveLength(2);
});

it('survives a record full of gaps, and opens nothing but web addresses', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const data = {
    school_name: null,
    contact: [],
    about: { values: { 1: 'Patience', 2: null } },
    facilities: [null, { icon: 7 }, { name: 'Pond', description_mm: 'x' }],
    accreditations: 'none',
    social_media: {
      facebook: 'javascript:alert(1)',
      twitter: 'twitter.example/lotus',
      instagram: 'www.instagram.example',
      youtube: ' https://videos.sample.school/lotus ',
    },
  };
  school.answer(STAFF, data);
  await renderScreen(StaffSchoolInfoScreen, undefined, { as: 'staff' });
  expect(await screen.findByText('Patience')).toBeVisible();
  expect(screen.getByText('Pond')).toBeVisible();
  expect(screen.getByText(`© ${new Date().getFullYear()}`)).toBeVisible();
  expect(screen.queryByText('Accreditations')).toBeNull();

  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  await act(async () => {});
  expect(open.mock.calls.flat()).toEqual([
    'https://twitter.example/lotus',
    'https://www.instagram.example',
    'https://videos.sample.school/lotus',
  ]);
});

it('shows the school in numbers, as far as they are known', async () => {
  const { statistics } = readSchoolInfoForOffice({ statistics: { total_staff: 0, pass_rate: '96.5' } });
  await renderScreen(() => statistics && <StatisticsCard statistics={statistics} />);
  for (const text of ['0', '96.5%', '--%']) expect(screen.getByText(text)).toBeVisible();
  expect(screen.getAllByText('--')).toHaveLength(4);
});
