/** What a user has shown to the others. */
export interface FeedPost {
  id?: string | number;
  nickname?: string;
  userphone?: string;
  headimg?: string;
  contenttext?: string;
  contentimage?: string[] | null;
  createtime?: string;
  /** "1" for one that stands out. */
  isbest?: string;
  /** "1" once the user has liked it. */
  is_praise?: string | number;
  /** "1" for his own. */
  isself?: string;
  comments?: { count?: number };
}

export interface PostComment {
  content?: string;
  createtime?: string;
  phone?: string | null;
}
