import { Keyboard, Platform } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { EscPrinterModule } from '@/base/native/printer';
import type { PrinterDevice } from '@/base/native/printerBridge';
import { failure, success } from '@/base/outcome';
import { getRecord, setRecord } from '@/base/storage/store';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { LabelPrinter } from './LabelPrinter';
import { PrinterBar } from './PrinterBar';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** The printer that was used last. */
    PrinterCurrentDevice: PrinterDevice;
  }
}

const isAndroid = Platform.OS === 'android';

/** The base of the forms that print labels: it looks after the printer, and `doSubmit` is what is printed. */
export abstract class BasePrinterPage<Params extends object = {}> extends RowFormScreen<Params> {
  protected readonly Printer = new LabelPrinter();
  /** Only Android tells. */
  private blueToothOn = !isAndroid;
  private printDevice?: PrinterDevice;
  /** 0: connected; -1: not. */
  private status?: 0 | -1;

  /** The printer is there. */
  protected abstract doSubmit(): unknown;

  protected override opened() {
    this.listen('BlueToothOn', (isOn) => {
      this.blueToothOn = isOn;
      void this.checkConnect();
    });
    this.endsWith(this.Printer.disconnect);
    void this.recall();
  }

  private async recall() {
    const stored = await getRecord('PrinterCurrentDevice');
    if (!this.here) return;
    this.printDevice = stored ?? undefined;
    if (isAndroid) PluginList.getBlueToothStatus();
    await this.checkConnect();
  }

  private take(status: 0 | -1, printDevice = this.printDevice) {
    this.status = status;
    this.printDevice = printDevice;
    this.redraw();
  }

  /** An iPhone knows its printers by name. */
  private get isKnown() {
    return Boolean(this.printDevice?.[isAndroid ? 'address' : 'name']);
  }

  private async checkPermission(request = true) {
    const isAllowed = await EscPrinterModule.checkPermission();
    if (!isAllowed && request) EscPrinterModule.requestPermission();
    return isAllowed;
  }

  /** Connects without being asked, and without a word: the printer may simply be switched off. */
  private async checkConnect() {
    if (!this.blueToothOn) return this.take(-1);
    const { printDevice } = this;
    if (!printDevice?.address || !(await this.checkPermission(false)) || !this.here) return this.redraw();
    const connected = await this.Printer.connect(printDevice.name, printDevice.address);
    // Meanwhile the user may have chosen another one.
    if (this.printDevice !== printDevice) return;
    this.take(connected.ok ? 0 : -1);
  }

  /** Whether a link can be opened; else the user is asked for what is missing. */
  private async mayConnect() {
    if (!(await this.checkPermission())) return false;
    if (this.blueToothOn) return true;
    PluginList.changeBlueTooth(true);
    return false;
  }

  private toSelectDevice = async () => {
    if (!(await this.mayConnect())) return;
    this.push('ScanBlueToothPrinter', {
      callback: (device) => {
        if (!device) return this.take(-1);
        void setRecord('PrinterCurrentDevice', device);
        this.take(0, device);
      },
    });
  };

  private connect = async () => {
    const { printDevice } = this;
    if (!printDevice || !this.isKnown) return this.tell('无打印机或打印机地址错误！');
    if (!(await this.mayConnect())) return;
    await this.run({
      wait: '连接中',
      reads: true,
      send: () => this.Printer.connect(printDevice.name, printDevice.address),
      then: () => {
        void setRecord('PrinterCurrentDevice', printDevice);
        this.take(0);
      },
      otherwise: () => this.take(-1),
    });
  };

  private submitPrint = () => {
    Keyboard.dismiss();
    return this.run({
      check: () => (!this.isKnown || this.status === -1) && '请先连接打印机',
      wait: '',
      reads: true,
      send: async () => {
        if (!(await this.checkPermission())) return failure('');
        if ((await this.Printer.GetStatus(3000)) !== -1) return success(null);
        this.take(-1);
        return failure('打印机连接已断开！');
      },
      then: () => this.doSubmit(),
    });
  };

  protected renderDevice() {
    return (
      <PrinterBar
        device={this.printDevice}
        isConnected={this.status === 0}
        isBluetoothOn={this.blueToothOn}
        onConnect={() => void this.connect()}
        onSelect={() => void this.toSelectDevice()}
      />
    );
  }

  protected renderPrintBtn() {
    return <CusBottomButton text="打印" onClick={this.submitPrint} />;
  }
}
