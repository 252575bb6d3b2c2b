/** Where the views of the login page lead to. */
export interface LoginNavigation {
  openPwdLogin(): void;
  openMsgLogin(): void;
  openRegister(mode: RegisterMode): void;
  openWXLoginAndBindPhone(): void;
}

/** One view serves new users and those who have forgotten their password. */
export type RegisterMode = 'register' | 'recovery';
