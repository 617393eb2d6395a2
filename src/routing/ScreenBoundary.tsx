import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailedLoad } from '@/components/FailedLoad';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useTheme } from '@/theme';

type ScreenBoundaryProps = {
  /** A screen above others can be left; a tab is left by the bar. */
  canGoBack: boolean;
  children: ReactNode;
};

/** Keeps a screen that cannot be drawn from taking the whole app along. */
export class ScreenBoundary extends Component<ScreenBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <FailedScreen canGoBack={this.props.canGoBack} onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

function FailedScreen({ canGoBack, onRetry }: { canGoBack: boolean; onRetry: () => void }) {
  const { background } = useTheme().colors;
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title="" showBackButton={canGoBack} />
      <FailedLoad onRetry={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
