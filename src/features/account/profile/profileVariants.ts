export type ProfileVariant = 'teacher' | 'staff' | 'corporate' | 'admin';

type ProfileLook = {
  cacheKey: string;
  /** Stands in for a name; "Teacher" and "Staff" are no keys, so they are the same in every language. */
  fallbackNameKey: string;
  /** Administrators have no number and belong to no department. */
  number?: { labelKey: string; field: 'teacher_id' | 'employee_id' };
  offersRoleSwitch?: boolean;
  /** Nothing lies below a tab, so no button leads back. */
  isTab?: boolean;
};

const staff: ProfileLook = {
  cacheKey: 'staff_profile',
  fallbackNameKey: 'Staff',
  number: { labelKey: 'profile.staffId', field: 'employee_id' },
};

/** In what the account screens of teachers, office staff and administrators differ. "corporate" is the office staff's tab. */
export const PROFILE_VARIANTS: Record<ProfileVariant, ProfileLook> = {
  teacher: {
    cacheKey: 'teacher_profile',
    fallbackNameKey: 'Teacher',
    number: { labelKey: 'profile.teacherId', field: 'teacher_id' },
    offersRoleSwitch: true,
  },
  staff: { ...staff, offersRoleSwitch: true },
  corporate: { ...staff, isTab: true },
  admin: { cacheKey: 'admin_profile', fallbackNameKey: 'admin.roleLabel' },
};
