/** Where there is nothing the server may send a record in place of a list. */
export const listOf = <Row>(sent: Row[] | null | undefined): Row[] => (Array.isArray(sent) ? sent : []);
