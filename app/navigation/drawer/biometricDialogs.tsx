import { Button } from '@/components/buttons/Button';
import { Dialog } from '@/components/overlays/Dialog';
import { biometricName } from '@/platform/biometrics';

interface Props {
  modalVisible: boolean;
  closeModal: () => void;
  statusText: string;
}

const isFace = biometricName === 'Face ID';

export function BiometricModal({
  modalVisible,
  closeModal,
  okBtn,
  statusText,
}: Props & { okBtn: () => void }) {
  const title = `${statusText} ${biometricName}`;
  return (
    <Dialog
      open={modalVisible}
      onClose={closeModal}
      icon={isFace ? 'faceId' : 'fingerprint'}
      title={title}
      message={`Do you want to ${title}${isFace ? ' \n ' : ' '}Authentication ?`}
      actions={
        <>
          <Button title="OK" onPress={okBtn} />
          <Button title="Cancel" variant="quiet" onPress={closeModal} />
        </>
      }
    />
  );
}

export function SuccessModal({ modalVisible, closeModal, statusText }: Props) {
  return (
    <Dialog
      open={modalVisible}
      onClose={closeModal}
      icon="check"
      tone="success"
      title="Alert!"
      message={`${biometricName} authentication ${statusText} successfully`}
      actions={<Button title="Cancel" variant="quiet" onPress={closeModal} />}
    />
  );
}
