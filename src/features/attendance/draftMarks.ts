import type { StudentMark } from './attendanceTypes';

/** A mark that has not been sent, and what the school had recorded when it was given. */
export type DraftMark = {
  mark: StudentMark | null;
  over: StudentMark | null;
  /** What went out from here before, as long as nobody knows what of it has arrived. */
  doubtful?: StudentMark[];
};

/** A draft may be hours old: it gives way to what somebody else has recorded since. */
export function shownOver(recorded: StudentMark | null, draft: DraftMark | undefined) {
  const isOwnRecorded = !!draft?.mark && !!recorded && !!draft.doubtful?.includes(recorded);
  return draft && (draft.over === recorded || isOwnRecorded) ? draft.mark : recorded;
}

/** Whether the school has recorded something else since the mark was given. */
export const isOverruled = (recorded: StudentMark | null, draft: DraftMark | undefined) =>
  !!draft?.mark && recorded !== draft.mark && recorded !== draft.over;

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
