import Camera from 'lucide-react-native/icons/camera';
import FileText from 'lucide-react-native/icons/file-text';
import Images from 'lucide-react-native/icons/images';
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { writeFileSize } from '@/components/attachments/writeFileSize';
import { Button } from '@/components/Button';
import { ChoiceSheet } from '@/components/ChoiceSheet';
import { FormField } from '@/components/FormField';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { MAX_ATTACHMENTS_PER_HOMEWORK } from '../../homeworkRules';
import { PickedFileCard } from '../../PickedFileCard';
import { type FileUploadProps, useFileUpload } from './useFileUpload';

/** The files that go out with a homework. */
export function FileUpload({ label: title, ...props }: FileUploadProps & { label: string }) {
  const { files, onFilesChange } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { isPicking, addPhotos, addPdf } = useFileUpload(props);
  const [isChoosing, setIsChoosing] = useState(false);

  const isFull = files[0]?.type === 'pdf' || files.length >= MAX_ATTACHMENTS_PER_HOMEWORK;
  const count = files.length > 0 ? ` (${files.length}/${MAX_ATTACHMENTS_PER_HOMEWORK})` : '';
  let label = t('homework.form.addAttachment') + count;
  if (isFull) label = t('homework.form.maxFilesReached');
  if (isPicking) label = t('homework.form.uploading');

  const pdf = {
    label: t('homework.form.choosePDF'),
    Icon: FileText,
    color: colors.error,
    onChoose: () => void addPdf(),
  };
  const photos = [
    { label: t('homework.form.choosePhoto'), Icon: Images, onChoose: () => void addPhotos('library') },
    { label: t('homework.form.takePhoto'), Icon: Camera, onChoose: () => void addPhotos('camera') },
  ];
  return (
    <FormField label={title}>
      {files.map((file) => (
        <PickedFileCard
          key={file.uri}
          name={file.name}
          size={writeFileSize(file.size)}
          pictureUri={file.type === 'photo' ? file.uri : undefined}
          onRemove={() => onFilesChange((last) => last.filter((one) => one !== file))}
        />
      ))}
      <Button
        variant="outlined"
        Icon={Plus}
        label={label}
        disabled={isPicking || isFull}
        onPress={() => setIsChoosing(true)}
        style={styles.add}
      />
      <ChoiceSheet
        visible={isChoosing}
        title={t('homework.form.addAttachment')}
        hint={t('homework.form.selectFileType')}
        choices={files.length > 0 ? photos : [pdf, ...photos]}
        cancelLabel={t('common.cancel')}
        onClose={() => setIsChoosing(false)}
      />
    </FormField>
  );
}

const styles = StyleSheet.create({ add: { borderStyle: 'dashed' } });
