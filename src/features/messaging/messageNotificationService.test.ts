import { emitLogout, emitRoleSwitched } from '@/core/session/authEvents';
import { messageNotificationService } from './messageNotificationService';

const { getTotalUnreadCount, updateTotalUnreadCount, decrementUnreadCount } = messageNotificationService;

it('lowers the total once for what a list and a conversation both tell', () => {
  updateTotalUnreadCount(9);
  decrementUnreadCount(3, 31);
  decrementUnreadCount(3, '31');
  decrementUnreadCount(4, 31);
  decrementUnreadCount(2, 32);
  expect(getTotalUnreadCount()).toBe(3);
  updateTotalUnreadCount(2);
  decrementUnreadCount(5, 31);
  expect(getTotalUnreadCount()).toBe(0);
});

it.each([
  ['a sign-out', emitLogout],
  ['a change of roles', emitRoleSwitched],
])('forgets the total at %s', (_event, emit) => {
  updateTotalUnreadCount(9);
  emit();
  expect(getTotalUnreadCount()).toBe(0);
});
