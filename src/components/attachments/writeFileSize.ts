const UNITS = ['B', 'KB', 'MB', 'GB'];

/** "1.5 KB". */
export function writeFileSize(bytes: number): string {
  const power = bytes > 0 ? Math.floor(Math.log(bytes) / Math.log(1024)) : 0;
  return `${Number((bytes / 1024 ** power).toFixed(2))} ${UNITS[power]}`;
}
