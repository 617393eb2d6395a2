/** What tested builds are made for: the browser tests put each test's own sample school in place of this address. */
export const SAMPLE_SETTINGS = {
  API_BASE_URL: 'http://control.sample.school/api/v1',
  GEOCODER_URL: 'http://control.sample.school/search',
  MAP_TILE_URL: 'http://control.sample.school/tiles/{z}/{x}/{y}.png',
};
