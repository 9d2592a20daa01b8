import { Icon, type IconPath } from '../Icon';
import { AnimationImages } from '../movement/AnimationImages';

const frames = 15;
/** Exceeds the length of every line in an icon. */
const lineLength = 60;

interface Props {
  readonly path: IconPath;
  readonly size: number;
}

/** An icon whose lines are drawn once before its colour fades in. */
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
