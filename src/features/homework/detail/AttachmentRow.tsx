import ChevronRight from 'lucide-react-native/icons/chevron-right';
import File from 'lucide-react-native/icons/file';
import FileText from 'lucide-react-native/icons/file-text';
import Film from 'lucide-react-native/icons/film';
import Image from 'lucide-react-native/icons/image';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { HomeworkAttachment } from '../homeworkAttachments';

type FileLook = { endings: string[]; Icon: IconDrawing; color: string };

const FILE_LOOKS: FileLook[] = [
  { endings: ['pdf'], Icon: FileText, color: '#EF4444' },
  { endings: ['doc', 'docx'], Icon: FileText, color: '#3B82F6' },
  { endings: ['jpg', 'jpeg', 'png', 'gif'], Icon: Image, color: '#10B981' },
  { endings: ['mp4', 'mov', 'avi'], Icon: Film, color: '#8B5CF6' },
];
const OTHER_FILE = { Icon: File, color: '#6B7280' };

function lookOf(name: string) {
  const ending = name.split('.').pop()?.toLowerCase() ?? '';
  return FILE_LOOKS.find(({ endings }) => endings.includes(ending)) ?? OTHER_FILE;
}

type AttachmentRowProps = { attachment: HomeworkAttachment; onPress: () => void };

/** A file that the teacher has added. */
export function AttachmentRow({ attachment: { name, url, size }, onPress }: AttachmentRowProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { Icon, color } = lookOf(name);
  return (
    <Card onPress={url ? onPress : undefined} style={styles.row}>
      <View style={[styles.icon, { backgroundColor: `${color}20` }]}>
        <Icon size={moderateScale(20)} color={color} />
      </View>
      <View style={styles.texts}>
        <AppText look="label" numberOfLines={1}>
          {name}
        </AppText>
        {Number(size) > 0 ? <AppText look="detail">{`${(Number(size) / 1024).toFixed(1)} KB`}</AppText> : null}
      </View>
      {url ? <ChevronRight size={moderateScale(18)} color={colors.textMuted} /> : null}
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  icon: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  texts: { flex: 1, gap: 2 },
}));
