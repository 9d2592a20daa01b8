/** The formats that all browsers and the server support. */
const commonFormats = ['image/jpeg', 'image/png', 'image/gif', 'image/webp'];

/**
 * Scales a picture down to fit into a box. A picture that fits stays unchanged, including its animation. Throws if the
 * file isn't a picture.
 */
export const shrinkPicture = async (
  picture: Blob,
  box: { readonly width: number; readonly height: number },
): Promise<Blob> => {
  const bitmap = await createImageBitmap(picture);
  const scale = Math.min(1, box.width / bitmap.width, box.height / bitmap.height);
  if (scale === 1 && commonFormats.includes(picture.type)) return picture;
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(bitmap.width * scale));
  canvas.height = Math.max(1, Math.round(bitmap.height * scale));
  const context = canvas.getContext('2d');
  if (!context) throw new Error('There is no room to draw the picture');
  // JPEG has no transparency, and transparent areas would turn black.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height);
  bitmap.close();
  return new Promise((resolve, reject) =>
    canvas.toBlob(
      (smaller) => (smaller ? resolve(smaller) : reject(new Error('The picture is too big'))),
      'image/jpeg',
      0.85,
    ),
  );
};
