import { iconSwitcher } from '@/platform/launcherIcon';
import { changeAppIcon, changeAppIconBySubdomain, resetToDefaultIcon } from './launcherIcon';

jest.mock('@/platform/launcherIcon', () => ({ iconSwitcher: { changeIcon: jest.fn() } }));
jest.mock('./schoolIcons.json', () => {
  const school = (subdomain: string, ...alternativeSubdomains: string[]) => ({
    subdomain,
    name: subdomain,
    iconName: `${subdomain}-icon`,
    displayName: subdomain,
    alternativeSubdomains,
  });
  return {
    schools: [school('lotus', 'jasmine'), school('jasmine'), school('orchid-north', 'orchid2'), school('unlisted')],
    exactHosts: { 'lotus.second.example': 'jasmine-icon' },
    launcherEntries: {
      'default-school-icon': '.DefaultSchoolIconActivity',
      'lotus-icon': '.Lotus',
      'jasmine-icon': '.Jasmine',
      'orchid-north-icon': '.Orchid',
    },
  };
});

const changeIcon = jest.mocked(iconSwitcher as NonNullable<typeof iconSwitcher>).changeIcon;

it.each([
  ['https://LOTUS.example/api/v1/', '.Lotus'],
  ['https://lotus.second.example/api', '.Jasmine'],
  ['jasmine.example', '.Jasmine'],
  ['https://orchid2.example', '.Orchid'],
  ['https://orchid.example', '.Orchid'],
  ['https://my-lotus.example', '.Lotus'],
  ['https://unlisted.example', '.MainActivity'],
  ['http://localhost:8080/api', '.DefaultSchoolIconActivity'],
  ['', '.DefaultSchoolIconActivity'],
])('the school server "%s" brings the launcher entry %s', async (url, entry) => {
  expect(await changeAppIconBySubdomain(url)).toBe(true);
  expect(changeIcon).toHaveBeenLastCalledWith(entry);
});

it('takes a school label only as it stands, and tells when the icon could not be switched', async () => {
  await changeAppIcon('Orchid2');
  await changeAppIcon('orchid');
  await resetToDefaultIcon();
  const entries = changeIcon.mock.calls.slice(-3).flat();
  expect(entries).toEqual(['.Orchid', '.DefaultSchoolIconActivity', '.MainActivity']);

  changeIcon.mockRejectedValueOnce(new Error('No such entry'));
  expect(await resetToDefaultIcon()).toBe(false);
});
