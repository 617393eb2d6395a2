/** Up to iOS 17, Safari leaves a canvas with more points black, and reports no error. */
const MOST_POINTS = 4096 * 4096;

/** The same picture, small enough to be worked on: large photos are drawn at less than their own size from the start. */
export async function drawable(uri: string): Promise<string> {
  const image = new Image();
  await new Promise((resolve, reject) => {
    image.onload = resolve;
    image.onerror = reject;
    image.src = uri;
  });
  const share = Math.sqrt(MOST_POINTS / (image.naturalWidth * image.naturalHeight));
  if (share >= 1) return uri;
  const canvas = document.createElement('canvas');
  canvas.width = Math.floor(image.naturalWidth * share);
  canvas.height = Math.floor(image.naturalHeight * share);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The picture cannot be drawn');
  // A JPEG shows black where nothing was drawn.
  context.fillStyle = '#FFFFFF';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.95));
  if (!blob) throw new Error('The picture is too large');
  return URL.createObjectURL(blob);
}
