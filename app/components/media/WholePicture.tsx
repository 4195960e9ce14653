import { useState } from 'react';
import { Picture, type PictureProps } from './Picture';

interface WholePictureProps extends Pick<PictureProps, 'uri' | 'label' | 'radius'> {
  maxWidth: number;
  maxHeight: number;
}

/** As large as its limits allow, in its own proportions once they are known. */
export function WholePicture({ maxWidth, maxHeight, ...picture }: WholePictureProps) {
  const [ownRatio, setOwnRatio] = useState<number>();
  const aspectRatio = ownRatio || Math.max(1, maxWidth / maxHeight);
  return (
    <Picture
      {...picture}
      width={Math.min(maxWidth, maxHeight * aspectRatio)}
      aspectRatio={aspectRatio}
      small={false}
      fit="contain"
      onLoad={({ source }) => setOwnRatio(source.width / source.height)}
    />
  );
}
