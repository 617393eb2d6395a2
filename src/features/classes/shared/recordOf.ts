/** Notifications may open a screen with any texts in place of a record: what is none counts as an empty one. */
export const recordOf = <Fields extends object>(value: Fields | null | undefined): Partial<Fields> =>
  value && typeof value === 'object' ? value : {};
