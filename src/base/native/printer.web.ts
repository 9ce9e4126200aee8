import { failure, success } from '../outcome';
import type { PrinterBridge, PrinterDevice } from './printerBridge';

/** Browsers reach no label printer. This one takes everything and prints nothing. */
const preview: PrinterDevice = { name: '预览打印机', address: '浏览器预览' };
let device: PrinterDevice | undefined;

export const EscPrinterModule: PrinterBridge = {
  isPreview: true,
  get device() {
    return device;
  },
  checkPermission: async () => true,
  requestPermission() {},
  paired: async () => success([preview]),
  nearby: async () => success([]),
  async connect(name, address) {
    device = { name, address };
    return success(device);
  },
  disconnect: () => void (device = undefined),
  GetStatus: async () => (device ? 0 : -1),
  print: async () => (device ? success(null) : failure('打印机连接已断开！')),
};
