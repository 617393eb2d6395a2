import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { useEffect, useState } from 'react';
import { Button, Linking } from 'react-native';
import { ThemeProvider } from '@/theme';
import { AppModal } from '../AppModal';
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
    <>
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
    </>
  );
}

const wait = (ms: number) => act(async () => jest.advanceTimersByTimeAsync(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(async () => {
  jest.useFakeTimers();
  render(<ScreenWithDrawer />, { wrapper: ThemeProvider });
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
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app'));
  press('plan');
  await wait(1000);
  expect(Linking.openURL).toHaveBeenCalledWith(FILES.plan);
  expect(alerts()).toEqual([['Unable to open file', 'plan']]);
});
