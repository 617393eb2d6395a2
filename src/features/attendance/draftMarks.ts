import type { StudentMark } from './attendanceTypes';

/** A mark that has not been sent, and what the school had recorded when it was given. */
export type DraftMark = {
  mark: StudentMark | null;
  over: StudentMark | null;
  /** What went out from here before, if nobody knows whether it has arrived. */
  doubtful?: StudentMark;
};

/** A draft may be hours old: it gives way to what somebody else has recorded since. */
export function shownOver(recorded: StudentMark | null, draft: DraftMark | undefined) {
  const isOwnRecorded = !!draft?.mark && draft.doubtful === recorded;
  return draft && (draft.over === recorded || isOwnRecorded) ? draft.mark : recorded;
}

/** A second tap takes a mark back, but not one that the school has recorded: that can only be replaced. */
export const tapMark = (
  recorded: StudentMark | null,
  draft: DraftMark | undefined,
  tapped: StudentMark,
): DraftMark => ({
  ...draft,
  mark: shownOver(recorded, draft) === tapped ? recorded : tapped,
  over: recorded,
});
