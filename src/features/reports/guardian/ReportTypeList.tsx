import { useNavigation } from '@react-navigation/native';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import FileQuestion from 'lucide-react-native/icons/file-question';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { ReportTerm, ReportType } from '../reportCardTypes';

/** Where the school names none. */
const REPORT_TYPES: ReportType[] = [
  { id: 'exam', label: 'Exam Report' },
  { id: 'behaviour', label: 'Behaviour Report' },
];

const LOOKS = {
  exam: { route: 'GuardianExamReportDetail', Icon: FileQuestion, color: '#2563EB', backgroundColor: '#DBEAFE' },
  behaviour: {
    route: 'GuardianBehaviourReportDetail',
    Icon: ChartColumn,
    color: '#7C3AED',
    backgroundColor: '#EDE9FE',
  },
} as const;

/** The reports of a term. One of a kind that the app does not know leads nowhere. */
export function ReportTypeList({ term, types }: { term: ReportTerm; types: ReportType[] }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const navigation = useNavigation();
  return (
    <View style={styles.panel}>
      {(types.length > 0 ? types : REPORT_TYPES).map(({ id, label }) => {
        const look = id === 'exam' || id === 'behaviour' ? LOOKS[id] : undefined;
        const {
          Icon = ChartColumn,
          color = colors.textSecondary,
          backgroundColor = colors.cardBackground,
        } = look ?? {};
        return (
          <Touchable
            key={id}
            aria-label={label}
            disabled={!look}
            onPress={() => look && navigation.navigate(look.route, { termId: term.id, termLabel: term.label })}
            style={styles.row}
          >
            <View style={[styles.icon, { backgroundColor }]}>
              <Icon size={moderateScale(20)} color={color} />
            </View>
            <AppText look="label" style={styles.label}>
              {label}
            </AppText>
          </Touchable>
        );
      })}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  panel: {
    marginTop: 6,
    marginLeft: moderateScale(24),
    padding: 6,
    borderRadius: Radius.md,
    backgroundColor: colors.backgroundTertiary,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: moderateScale(52),
    paddingHorizontal: 8,
    borderRadius: Radius.sm,
  },
  icon: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
  },
  label: { flex: 1 },
}));
