import { readSession } from './readSession';

it('finds tokens, role and school wherever a server puts them', () => {
  const school = { id: 3, name: 'Padauk', code: 'PDK' };
  const contexts = [{ membership_id: 1, role: 'parent', school }];
  const found = { token: 'a', refresh_token: 'r', user_type: 'parent', school_config: school };
  const places = [
    { token: 'a', refresh_token: 'r', data: { token: '', user_type: 'parent', school_config: school } },
    {
      data: {
        tokens: { access_token: 'a', refresh_token: 'r' },
        school_config: { school_id: 3, school_name: 'Padauk' },
        contexts,
      },
    },
    { data: { access_token: 'a', refresh_token: 'r', user: { default_role: 'parent' }, school_config: school } },
    {
      tokens: { token: 'a', refresh_token: 'r' },
      user_type: 'parent',
      data: { user_type: null, school_config: school },
    },
  ];
  for (const reply of places) expect(readSession({ success: true, ...reply })).toMatchObject(found);
});
