export const routes = {
  ConsJournal: 'ConsJournal',
  ConsJournalAdd: 'ConsJournalAdd',
  ConsJournalProcessInfo: 'ConsJournalProcessInfo',
  IDIndex: 'IDIndex',
  InstallDailyFilter: 'InstallDailyFilter',
  InstallDailyBox: 'InstallDailyBox',
} as const;
