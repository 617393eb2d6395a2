import { memo, type Ref, useCallback } from 'react';
import { ActivityIndicator, Keyboard, type ListRenderItem, StyleSheet } from 'react-native';
import type { ListHandle } from '@/components/LoadedList';
import { FlatList } from '@/platform/FlatList';
import { Spacing, useTheme } from '@/theme';
import type { ChatMessage } from '../chatTypes';
import { MessageRow, type MessageRowProps } from './MessageRow';

type MessageListProps = Omit<MessageRowProps, 'message'> & {
  ref: Ref<ListHandle<ChatMessage>>;
  /** The newest first: the list begins there, at the bottom of the screen. */
  messages: ChatMessage[];
  /** The user has come to the oldest. */
  onTopReached?: () => void;
  isLoadingOlder: boolean;
};

const keyOf = ({ id }: ChatMessage, index: number) => String(id || index);

/** Whoever reads older messages stays there when a new one comes. */
const keepPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: 40 };

/** Draws only what is seen, and nothing anew unless the messages have changed. */
export const MessageList = memo(function MessageList(props: MessageListProps) {
  const { ref, messages, show, onPictureOpened, onMessageHeld, onTopReached, isLoadingOlder } = props;
  const { colors } = useTheme();
  const renderMessage: ListRenderItem<ChatMessage> = useCallback(
    ({ item }) => (
      <MessageRow message={item} show={show} onPictureOpened={onPictureOpened} onMessageHeld={onMessageHeld} />
    ),
    [show, onPictureOpened, onMessageHeld],
  );
  return (
    <FlatList
      ref={ref}
      inverted
      data={messages}
      renderItem={renderMessage}
      keyExtractor={keyOf}
      initialNumToRender={12}
      maxToRenderPerBatch={3}
      windowSize={7}
      maintainVisibleContentPosition={keepPlace}
      onScrollBeginDrag={Keyboard.dismiss}
      keyboardShouldPersistTaps="handled"
      onEndReached={onTopReached}
      onEndReachedThreshold={0.1}
      ListFooterComponent={isLoadingOlder ? <ActivityIndicator color={colors.primary} style={styles.spinner} /> : null}
      style={styles.list}
    />
  );
});

const styles = StyleSheet.create({ list: { flex: 1 }, spinner: { padding: Spacing.md } });
