import type { ReactElement, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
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
    <View style={styles.screen}>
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
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { gap: Spacing.md, padding: Spacing.md },
}));
