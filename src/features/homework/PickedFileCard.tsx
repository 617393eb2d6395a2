import X from 'lucide-react-native/icons/x';
import { FileRow } from '@/components/attachments/FileRow';
import { Card } from '@/components/Card';
import { removeOne } from '@/components/doubleTaps';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, styleFactory, useTheme } from '@/theme';

type PickedFileCardProps = {
  name: string;
  size: string;
  /** Only photos have one. */
  pictureUri?: string;
  onRemove: () => void;
};

/** A picked file, which can still be taken out. */
export function PickedFileCard({ name, size, pictureUri, onRemove }: PickedFileCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card style={styles.card}>
      <FileRow name={name} detail={size} pictureUrl={pictureUri}>
        <Touchable
          aria-label={`${t('common.remove')} ${name}`}
          onPress={() => removeOne(onRemove)}
          style={styles.remove}
        >
          <X size={moderateScale(20)} color={colors.error} />
        </Touchable>
      </FileRow>
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { padding: 0 },
  remove: { width: moderateScale(44), height: moderateScale(44), alignItems: 'center', justifyContent: 'center' },
}));
