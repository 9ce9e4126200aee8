export interface SystemMessage {
  id: string | number;
  /** What it is about; "workflow@" with the id of a template for an approval. */
  type?: string;
  /** The id of that thing; some types have two, separated by a comma. */
  otherid?: string;
  /** "0" until it is read, then "1". */
  state?: string;
  title?: string;
  intro?: string;
  createtime?: string;
  /** Of a daily report: the name of the project. */
  content?: string;
}
