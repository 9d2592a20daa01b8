import { Icon, type IconPath } from '../Icon';
import { AnimationImages } from '../movement/AnimationImages';

const frames = 15;
/** Longer than any line of an icon. */
const lineLength = 60;

interface Props {
  readonly path: IconPath;
  readonly size: number;
}

/** An icon that draws its lines once and lets its colour rise. */
export const DrawnIcon = ({ path, size }: Props) => (
  <AnimationImages
    duration={500}
    first={1}
    last={frames}
    drawFrame={(frame) => {
      const share = frame / frames;
      const drawing = {
        fillOpacity: share,
        strokeDasharray: lineLength,
        strokeDashoffset: lineLength * (1 - share),
      };
      return (
        <span style={share < 1 ? drawing : undefined}>
          <Icon look="tinted" path={path} size={size} />
        </span>
      );
    }}
  />
);
