import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/buttons/Button';

interface BottomButtonGroupProps {
  addButton?: ReactNode;
  navigateButtonTitle: string;
  onPressNavigateButton: () => void;
}

/** The footer of the detail pages: add an entry, or go on to the next page. */
export function BottomButtonGroup({ addButton, ...props }: BottomButtonGroupProps) {
  return (
    <>
      {addButton}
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
