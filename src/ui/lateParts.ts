/** What the files of the start only mention, and draw by `latePart`. */
export { FormDialog } from './form/FormDialog';
export { VideoPlayer } from './media/video/VideoPlayer';
export { DatePickerModal } from './pickers/DatePickerModal';
