export type AppRole = 'guardian' | 'teacher' | 'staff' | 'admin';

/** Servers send ids as numbers or as texts; compare them with `isSameId`. */
export type RecordId = number | string;

/** The body of every reply, successful or not. */
export type ApiResponse<Data = unknown> = {
  success: boolean;
  message?: string;
  data?: Data;
  errors?: Record<string, string[]>;
};

export type CacheConfig = {
  ttl_minutes: number;
  refresh_interval_minutes: number;
  offline_retention_days: number;
  max_cache_size_mb: number;
};

export type SchoolConfig = {
  id?: RecordId;
  name?: string;
  code?: string;
  logo_url?: string;
  api_endpoints?: { base_url?: string };
  cache_config?: Partial<CacheConfig>;
};

export type MembershipContext = {
  membership_id: RecordId;
  /** The server's own role name ("parent", "hr"), not an `AppRole`. */
  role: string;
  status?: string;
  school?: { id?: RecordId; name?: string; code?: string; logo_url?: string };
};

/** One child of a guardian. Requests are keyed on `id`; `student_id` is the number that the school prints on its lists. */
export type SelectedStudent = {
  id: RecordId;
  name: string;
  student_id?: string;
  grade?: string;
  section?: string;
  profile_image?: string;
  relationship?: string;
  is_primary?: number;
};

export type SessionUser = {
  id?: RecordId;
  name?: string;
  profile_image?: string;
  default_role?: string;
  roles?: string[];
  students?: SelectedStudent[];
  teacher_type?: string;
};

/** The signed-in user as the profile shows them. */
export type AccountProfile = {
  id?: RecordId;
  name?: string;
  avatar?: string;
  department?: string;
  teacher_id?: string;
  employee_id?: string;
  roles?: string[];
  email?: string;
  phone?: string;
  teacher_type?: string;
};

/** What a sign-in, a token refresh or a context switch hands over to be kept. */
export type UserSession = {
  token?: string;
  refresh_token?: string;
  user?: SessionUser;
  user_type?: string;
  school_config?: SchoolConfig;
  api_endpoints?: { base_url?: string };
  contexts?: MembershipContext[];
  default_context_id?: RecordId;
  /** What a context switch made active. */
  active_context?: MembershipContext;
  health_check?: Record<string, unknown>;
  /** Said by a sign-in: its token is only good for setting a new password. */
  requires_password_change?: boolean;
};
