/** A form with these fields, to which files can be added. What is undefined is left out: it would go out as that word. */
export function toForm(fields: Record<string, string | number | boolean | undefined>) {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) if (value !== undefined) form.append(name, String(value));
  return form;
}
