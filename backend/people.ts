/** The demo's users. Any of them logs in with the password "123456" or the code "8888". */
export interface Person {
  uid: string;
  phone: string;
  name: string;
  /** What the app's modules show to him: the maker's staff, or a dealer. */
  role: 'staff' | 'dealer';
  usertype: string;
  /** The platform compares his face before he may go on. */
  comparesFace?: true;
}

export const people: Person[] = [
  { uid: 'u1', phone: '13800000001', name: '周敏', role: 'staff', usertype: '1' },
  { uid: 'u2', phone: '13800000002', name: '陈国强', role: 'dealer', usertype: '2' },
  { uid: 'u3', phone: '13800000003', name: '刘芳', role: 'staff', usertype: '1', comparesFace: true },
  { uid: 'u4', phone: '13800000004', name: '孙丽', role: 'staff', usertype: '1' },
];
