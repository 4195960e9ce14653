/* Each sheet is mounted for one opening, and starts with nothing marked. */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { among, type ReviewOption } from './reviewOptions';

interface ReviewSortProps {
  sorts: ReviewOption<string>[];
  onPressDone: (sort?: ReviewOption<string>) => void;
  onClose: () => void;
}

export function ReviewSort({ sorts, onPressDone, onClose }: ReviewSortProps) {
  const { sortBy } = useLocalization().localize.reviewRating;
  const [marked, setMarked] = useState<ReviewOption<string>>();

  return (
    <ChoiceSheet
      title={sortBy}
      role="radiogroup"
      hasMark={marked !== undefined}
      onDone={() => onPressDone(marked)}
      onClose={onClose}
    >
      {sorts.map((sort) => (
        <Choice
          key={sort.value}
          kind="radio"
          label={sort.text}
          checked={sort.value === marked?.value}
          onPress={() => setMarked(sort)}
        />
      ))}
    </ChoiceSheet>
  );
}

interface ReviewFilterProps {
  filters: ReviewOption<number>[];
  onPressDone: (stars: number[]) => void;
  onClose: () => void;
}

export function ReviewFilter({ filters, onPressDone, onClose }: ReviewFilterProps) {
  const { filterByRating } = useLocalization().localize.reviewRating;
  const [marked, setMarked] = useState<number[]>([]);

  const toggle = (stars: number) =>
    setMarked((now) => (now.includes(stars) ? now.filter((s) => s !== stars) : [...now, stars]));

  return (
    <ChoiceSheet
      title={filterByRating}
      role="group"
      hasMark={marked.length > 0}
      onDone={() => onPressDone(among(filters, marked).map(({ value }) => value))}
      onClose={onClose}
    >
      {filters.map(({ text, value }) => (
        <Choice
          key={value}
          kind="checkbox"
          label={text}
          checked={marked.includes(value)}
          onPress={() => toggle(value)}
        />
      ))}
    </ChoiceSheet>
  );
}

interface ChoiceSheetProps {
  title: string;
  role: 'radiogroup' | 'group';
  /** Without a mark "Done" looks idle, and works all the same. */
  hasMark: boolean;
  onDone: () => void;
  onClose: () => void;
  children: ReactNode;
}

function ChoiceSheet({ title, role, hasMark, onDone, onClose, children }: ChoiceSheetProps) {
  const { done } = useLocalization().localize.reviewRating;

  function finish() {
    onClose();
    onDone();
  }

  return (
    <Sheet
      open
      title={title}
      footer={<Button title={done} variant={hasMark ? 'primary' : 'idle'} onPress={finish} />}
      onClose={onClose}
    >
      <View role={role} aria-label={title}>
        {children}
      </View>
    </Sheet>
  );
}
