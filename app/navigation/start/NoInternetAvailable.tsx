import { StyleSheet, View } from 'react-native';
import OfflinePicture from '@/assets/illustrations/offline.svg';
import { Text } from '@/components/basics/Text';
import { RetryButton } from '@/components/buttons/RetryButton';
import { Notice } from '@/components/content/Notice';
import { Sheet } from '@/components/overlays/Sheet';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { space } from '@/foundation/theme/tokens';

type Props = {
  onPressTryAgain: () => void;
  /** True while connected, which keeps the sheet closed. */
  openRbSheet?: boolean | null;
};

export function NoInternetAvailable({ onPressTryAgain, openRbSheet = true }: Props) {
  return (
    <Sheet
      open={openRbSheet !== true}
      label="No Internet Connection"
      height={465}
      footer={<RetryButton onPress={onPressTryAgain} />}
    >
      <View style={styles.content}>
        <Text variant="headline" align="center">
          Oops !
        </Text>
        <Notice
          illustration={<OfflinePicture width={200} height={150} />}
          title="No Internet Connection"
          message={AlertMessage.Offline}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: space.sm,
    paddingHorizontal: space.lg,
  },
});
