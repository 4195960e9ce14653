import { StyleSheet } from 'react-native';
import { Button } from '@/components/buttons/Button';

interface BottomButtonGroupProps {
  addButtonTitle: string;
  navigateButtonTitle: string;
  onPressAddButton: () => void;
  onPressNavigateButton: () => void;
  /** A change to the list is under way. */
  busy: boolean;
  /** That change is a new entry. */
  adding: boolean;
}

/** The footer of the detail pages: add an entry, or go on to the next page. */
export function BottomButtonGroup({ busy, adding, ...props }: BottomButtonGroupProps) {
  return (
    <>
      <Button
        title={props.addButtonTitle}
        variant="soft"
        icon="plus"
        busy={adding}
        disabled={busy && !adding}
        onPress={props.onPressAddButton}
      />
      <Button
        title={props.navigateButtonTitle}
        iconEnd="forward"
        style={styles.next}
        onPress={props.onPressNavigateButton}
      />
    </>
  );
}

const styles = StyleSheet.create({ next: { justifyContent: 'space-between' } });
