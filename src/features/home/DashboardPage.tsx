import type { ReactElement, ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { Screen } from '@/components/Screen';
import { RefreshControl } from '@/platform/RefreshControl';
import { useTabBarClearance } from '@/routing/tabBarSize';
import { Spacing, styleFactory, useTheme } from '@/theme';

type DashboardPageProps = { header: ReactElement; refreshing: boolean; onRefresh: () => void; children: ReactNode };

/** What the homes of all roles have in common. */
export function DashboardPage({ header, refreshing, onRefresh, children }: DashboardPageProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useTabBarClearance();
  return (
    <Screen>
      {header}
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom }]}
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={onRefresh}
            colors={[colors.primary]}
            tintColor={colors.primary}
          />
        }
      >
        {children}
      </ScrollView>
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.md, padding: Spacing.md },
}));
