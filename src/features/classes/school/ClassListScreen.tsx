import { useNavigation } from '@react-navigation/native';
import BookOpen from 'lucide-react-native/icons/book-open';
import Users from 'lucide-react-native/icons/users';
import { useCallback } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HeaderPanel } from '@/components/HeaderPanel';
import type { IconDrawing } from '@/components/IconDrawing';
import { LoadedList } from '@/components/LoadedList';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { ClassCard } from '../classTypes';
import { ClassRow } from './ClassRow';
import { CLASS_PORTALS, type ClassPortal } from './classPortals';
import { toClassList } from './classRows';

const COLOR = TeacherColors.headerBackground;

/** The classes of a teacher or of the whole school, with how many sit in them. */
export function ClassListScreen({ portal }: { portal: ClassPortal }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const navigation = useNavigation();
  const load = useKeyedLoad('classes', async () => toClassList(await portal.service.getClasses(), portal));
  const openClass = useCallback(
    (classData: ClassCard) => navigation.navigate(portal.detailRoute, { classData }),
    [navigation, portal],
  );

  const renderTotal = (Icon: IconDrawing, total: number | undefined, label: string) => (
    <HeaderPanel style={styles.total}>
      <Icon size={moderateScale(24)} color={colors.white} />
      <View style={styles.texts} accessible>
        <AppText style={styles.number}>{total ?? '--'}</AppText>
        <AppText style={styles.label}>{label}</AppText>
      </View>
    </HeaderPanel>
  );
  return (
    <Screen>
      <ScreenHeader title={t(portal.titleKey)} backgroundColor={COLOR}>
        <View style={styles.totals}>
          {renderTotal(BookOpen, load.data?.totalClasses, t('myClasses.classes'))}
          {/* In English in every language. */}
          {renderTotal(Users, load.data?.totalStudents, 'Students')}
        </View>
      </ScreenHeader>
      <LoadedList
        load={load}
        data={load.data?.cards ?? []}
        renderItem={({ item }) => <ClassRow schoolClass={item} onPress={openClass} />}
        emptyText={t(portal.emptyKey)}
        emptyIcon={portal.hasEmptyIcon ? <BookOpen size={moderateScale(40)} color={colors.textTertiary} /> : null}
      />
    </Screen>
  );
}

export const MyClassesScreen = () => <ClassListScreen portal={CLASS_PORTALS.teacher} />;
export const AdminClassesScreen = () => <ClassListScreen portal={CLASS_PORTALS.admin} />;

const createStyles = styleFactory((colors) => ({
  totals: { flexDirection: 'row', gap: 12 },
  total: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: Spacing.md },
  texts: { flex: 1 },
  number: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  label: { color: colors.white, fontFamily: FontFamily.regular, fontSize: moderateScale(13) },
}));
