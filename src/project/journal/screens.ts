export { ConsJournal } from './diary/ConsJournal';
export { ConsJournalAdd } from './diary/ConsJournalAdd';
export { ConsJournalProcessInfo } from './diary/ConsJournalProcessInfo';
export { IDIndex } from './reports/IDIndex';
export { InstallDailyBox } from './reports/InstallDailyBox';
export { InstallDailyFilter } from './reports/InstallDailyFilter';
