import ArrowRight from 'lucide-react-native/icons/arrow-right';
import BookOpen from 'lucide-react-native/icons/book-open';
import Users from 'lucide-react-native/icons/users';
import { ScrollView, View } from 'react-native';
import { ListItemCard } from '@/components/ListItemCard';
import { LoadingView } from '@/components/LoadingView';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { useAttendanceHistorySelection } from './useAttendanceHistorySelection';

/** A teacher chooses between the own lessons and the own class. */
export function AttendanceHistorySelectionScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { loading, isClassTeacher, handlePersonalHistory, handleClassHistory } = useAttendanceHistorySelection();

  if (loading) {
    return (
      <View style={styles.screen}>
        <LoadingView />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      <ScreenHeader title={t('academic.attendanceHistory')} backgroundColor={colors.listIconTeal} />
      <ScrollView contentContainerStyle={styles.list}>
        <ListItemCard
          icon={BookOpen}
          title={t('academic.mySubject')}
          subtitle={t('academic.attendanceHistoryDesc')}
          iconColor="#14B8A6"
          iconBgColor="#CCFBF1"
          ArrowIcon={ArrowRight}
          arrowColor="#14B8A6"
          onPress={handlePersonalHistory}
        />
        {isClassTeacher ? (
          <ListItemCard
            icon={Users}
            title={t('academic.classAttendanceHistory')}
            subtitle={t('academic.classAttendanceHistoryDesc')}
            iconColor="#8B5CF6"
            iconBgColor="#EDE9FE"
            ArrowIcon={ArrowRight}
            arrowColor="#8B5CF6"
            onPress={handleClassHistory}
          />
        ) : null}
      </ScrollView>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  list: { padding: Spacing.md },
}));
