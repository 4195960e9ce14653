import { View, type PressableProps } from 'react-native';

export function HitArea({ slop }: { slop: PressableProps['hitSlop'] }) {
  if (!slop) return null;
  const sides =
    typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  const { top = 0, bottom = 0, left = 0, right = 0 } = sides;
  return (
    <View
      aria-hidden
      style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }}
    />
  );
}
