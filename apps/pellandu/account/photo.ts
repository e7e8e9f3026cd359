import { fitPicture } from "#kit/pictures/fit-picture.ts";

const LARGEST = 25 * 1024 * 1024;
const SMALL = 1.5 * 1024 * 1024;

export const isTooLarge = ({ size }: Blob): boolean => size > LARGEST;

/** A photo as it is sent: a large one is made smaller, turned the way it was taken. Where that fails it goes as it is. */
export const prepared = async (photo: File): Promise<Blob> =>
  photo.size < SMALL ? photo : fitPicture(photo, { longest: 1200, quality: 0.9 }).catch(() => photo);
