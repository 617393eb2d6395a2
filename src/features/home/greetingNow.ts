/** Names the text that greets people at this time of day, as the texts of all roles call it. */
export function greetingNow() {
  const hour = new Date().getHours();
  if (hour < 12) return 'goodMorning';
  return hour < 17 ? 'goodAfternoon' : 'goodEvening';
}
