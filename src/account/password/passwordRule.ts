/** The text to show for a new password that the platform would not take. */
export function passwordProblem(password: string) {
  if (password.length < 6 || password.length > 20) return '请输入密码(6-20数字或字母)';
  return /[ "@!#$%&'()*+,\-./:;<=>[\\\]^_{|}~]/.test(password) && '密码中包含特殊字符';
}

export const newPasswordProblem = (password: string, repeated: string) =>
  password === repeated ? passwordProblem(password) : '两次输入的密码不相同';
