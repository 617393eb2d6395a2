import { onRoleSwitched } from './authEvents';

let endedSessions = 0;

/** Comes before anything of the session is removed, so that nothing still on its way can store it again. */
export const markSessionEnded = () => {
  endedSessions += 1;
};

/** Remembers the session of now. Ask the answer after every wait, right before storing what came: has nobody signed out? */
export function rememberSession(): () => boolean {
  const endedBefore = endedSessions;
  return () => endedSessions === endedBefore;
}

let switches = 0;
onRoleSwitched(() => {
  switches += 1;
});

/** The same for what the school says in the light of the active membership: the next one may be at another school. */
export function rememberMembership(): () => boolean {
  const isSameSession = rememberSession();
  const switchesBefore = switches;
  return () => isSameSession() && switches === switchesBefore;
}
