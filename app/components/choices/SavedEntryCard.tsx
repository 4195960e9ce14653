import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Touchable } from '@/components/basics/Touchable';
import { Button, type ButtonProps } from '@/components/buttons/Button';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { color, space } from '@/foundation/theme/tokens';
import { ChoiceMark } from './ChoiceMark';

export interface SavedEntryState {
  /** Only an entry that is known not to be the default can be removed. */
  isDefault?: boolean;
  /** This entry is being changed. */
  busy?: boolean;
  disabled?: boolean;
  /** The index in its list. */
  place?: number;
}

interface SavedEntryCardProps extends SavedEntryState {
  /** Tells the entry's controls from those of the others, for screen readers. */
  label: string;
  editTitle?: string;
  removeTitle?: string;
  onChoose?: () => void;
  onEdit?: () => void;
  onRemove?: () => void;
  children: ReactNode;
}

/** One of a customer's addresses or cards, with its default mark, "Edit" and "Remove". */
export function SavedEntryCard({
  label,
  isDefault,
  busy = false,
  disabled = false,
  place,
  editTitle = 'Edit',
  removeTitle = 'Remove',
  onChoose,
  onEdit,
  onRemove,
  children,
}: SavedEntryCardProps) {
  const actsOn = { id: label, index: place };

  return (
    <Card flush style={isDefault && styles.chosen}>
      <Touchable
        role="radio"
        label={label}
        aria-checked={isDefault === true}
        aria-busy={busy}
        actsOn={actsOn}
        disabled={disabled}
        style={styles.choice}
        onPress={() => onChoose?.()}
      >
        <View style={styles.content}>{children}</View>
        {busy ? (
          <ActivityIndicator aria-hidden color={color.ink} />
        ) : (
          <ChoiceMark kind="radio" checked={isDefault === true} />
        )}
      </Touchable>
      <View style={styles.buttons}>
        <Button
          variant="quiet"
          size="medium"
          title={editTitle}
          label={`${editTitle} ${label}`}
          disabled={disabled}
          style={styles.edit}
          onPress={onEdit}
        />
        {isDefault === false && (
          <Button
            variant="removal"
            size="small"
            title={removeTitle}
            label={`${removeTitle} ${label}`}
            actsOn={actsOn}
            disabled={disabled}
            onPress={onRemove}
          />
        )}
      </View>
    </Card>
  );
}

interface AddEntryButtonProps extends Pick<ButtonProps, 'title' | 'label' | 'onPress'> {
  /** There are no entries yet. */
  isFirst?: boolean;
  /** A new entry is being saved. */
  adding: boolean;
  /** An entry is being changed, or saved. */
  busy: boolean;
}

/** Stands under the entries, or in their place. */
export function AddEntryButton({ isFirst = false, adding, busy, ...button }: AddEntryButtonProps) {
  return (
    <Button
      variant={isFirst ? 'primary' : 'soft'}
      icon="plus"
      busy={adding}
      disabled={busy && !adding}
      {...button}
    />
  );
}

export function SavedEntrySkeleton() {
  return (
    <Skeleton>
      <Card>
        <Bone width="40%" />
        <Bone width="75%" />
        <Bone width="55%" />
        <Bone height={40} />
      </Card>
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  chosen: { borderColor: color.ink },
  choice: { flexDirection: 'row', alignItems: 'flex-start', gap: space.md, padding: space.lg },
  content: { flex: 1, gap: space.xxs },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.lg,
    paddingBottom: space.lg,
  },
  edit: { minWidth: 96 },
});
