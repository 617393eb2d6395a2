import { i18n } from '@/i18n/i18n';
import { toDashboardLeaveItem } from './dashboardLeaveItem';
import { ADMIN_PENDING, OFFICE_PENDING } from './pendingLists';

const aRequest = { id: 1, name: 'Min Thu Aung', initial: 'm', type: 'Sick', date: 'Jan 6' };
const everything = { context_label: 'Grade 5 B', grade: 'Grade 5', department: 'Science', user_type: 'Teacher' };
const admin = ADMIN_PENDING.staff;
const office = OFFICE_PENDING.teachers;

it.each`
  list      | fields                                                         | subtitle
  ${admin}  | ${everything}                                                  | ${'Grade 5 B • Sick • Jan 6'}
  ${admin}  | ${{ ...everything, context_label: ' ', grade: null }}          | ${'Science • Sick • Jan 6'}
  ${office} | ${everything}                                                  | ${'Grade 5 • Sick • Jan 6'}
  ${office} | ${{ ...everything, grade: '' }}                                | ${'Teacher • Sick • Jan 6'}
  ${admin}  | ${{ is_today: true, days_until: 1 }}                           | ${' • Sick • Today'}
  ${admin}  | ${{ days_until: 1 }}                                           | ${' • Sick • Tomorrow'}
  ${admin}  | ${{ date: ' TOMORROW ' }}                                      | ${' • Sick • Tomorrow'}
  ${admin}  | ${{ date: 'today', is_today: 'yes' }}                          | ${' • Sick • Today'}
  ${admin}  | ${{ context_label: 'Grade 5 B', type: null, date: undefined }} | ${'Grade 5 B'}
`('writes "$subtitle" for $fields', ({ list, fields, subtitle }) => {
  const item = toDashboardLeaveItem({ ...aRequest, ...fields }, list.contextFields, i18n.t);
  expect(item.subtitle.replaceAll('\u00A0', ' ')).toBe(subtitle);
});

it.each`
  initial  | name           | letters
  ${'mk'}  | ${'Min Khant'} | ${'MK'}
  ${'min'} | ${'Min Khant'} | ${'MI'}
  ${' '}   | ${'min khant'} | ${'M'}
  ${null}  | ${null}        | ${'?'}
`('shows "$letters" for "$name" with the initial "$initial"', ({ letters, ...fields }) => {
  expect(toDashboardLeaveItem({ ...aRequest, ...fields }, [], i18n.t).initial).toBe(letters);
});
