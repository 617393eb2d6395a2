import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Alert, Button, Linking } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppModal } from '@/components/AppModal';
import { AttachmentViewerModal } from './AttachmentViewerModal';
import { useAttachmentViewer } from './useAttachmentViewer';

const FILES = {
  picture: 'https://school.example/field.jpg',
  plan: 'https://school.example/plan.docx',
  nothing: ' ',
};

/** A drawer with attachments, as many screens have one. */
function ScreenWithDrawer() {
  const [isOpen, setIsOpen] = useState(true);
  const viewer = useAttachmentViewer();
  const { syncParentModalVisible } = viewer;
  useEffect(() => syncParentModalVisible(isOpen), [isOpen, syncParentModalVisible]);
  const close = () => setIsOpen(false);
  return (
    <SafeAreaProvider
      initialMetrics={{
        frame: { x: 0, y: 0, width: 375, height: 812 },
        insets: { top: 24, left: 0, right: 0, bottom: 0 },
      }}
    >
      <AppModal visible={isOpen} animationType="slide" onRequestClose={close}>
        {Object.entries(FILES).map(([name, url]) => (
          <Button
            key={name}
            title={name}
            accessibilityLabel={name}
            onPress={() => viewer.openAttachmentFromModal(url, ` ${name} `, close)}
          />
        ))}
      </AppModal>
      <AttachmentViewerModal
        visible={viewer.attachmentViewerVisible}
        imageUrl={viewer.attachmentImageUrl}
        title={viewer.attachmentTitle}
        onClose={viewer.closeAttachment}
      />
    </SafeAreaProvider>
  );
}

const wait = (ms: number) => act(async () => jest.advanceTimersByTimeAsync(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(async () => {
  jest.useFakeTimers();
  render(<ScreenWithDrawer />);
  await wait(1000);
});
afterEach(() => {
  // The last modal's closing has to end, or the next test waits for it.
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('opens a picture once the drawer that it was tapped in has closed', async () => {
  press('nothing');
  press('picture');
  expect(screen.queryByRole('button', { name: 'picture' })).toBeNull();
  await wait(250 + 340);
  expect(screen.queryByText('picture')).toBeNull();
  await wait(60);
  expect(screen.getByText('picture')).toBeVisible();
  press('Close');
  expect(screen.queryByText('picture')).toBeNull();
});

it('leaves other files to the device, and names the one that it cannot open', async () => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app'));
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  press('plan');
  await wait(1000);
  expect(Linking.openURL).toHaveBeenCalledWith(FILES.plan);
  expect(alert.mock.calls.map(([title, message]) => [title, message])).toEqual([['Unable to open file', 'plan']]);
});
