import { screen } from '@testing-library/react-native';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { publicStacks } from '../routes';
import { PublicHomeScreen } from './PublicHomeScreen';

const HOME = 'GET /api/app/bypass/home';

it('offers to try again, keeps the regions when a refresh fails, and leads to their schools', async () => {
  school.reply(HOME, 503, {}, 1);
  await renderScreen(PublicHomeScreen, undefined, { routes: publicStacks.HomeTab });
  expect(await screen.findByText('No regions available')).toBeVisible();
  expect(screen.getByText('Browse by region')).toBeVisible();
  press('Retry');
  expect(await screen.findByText('Browse by region · 4 regions')).toBeVisible();

  school.drop(HOME);
  await pullToRefresh();
  press(/Nay Pyi Taw/);
  expect(await screen.findByText('Route SchoolList {"city":"Nay Pyi Taw"}')).toBeVisible();
  expect(school.requestsTo(HOME)).toHaveLength(3);
});
