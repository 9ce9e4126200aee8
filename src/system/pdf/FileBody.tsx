import { useState } from 'react';
import { Text, View } from 'react-native';
import { endWith, isIOS } from '@/base/constStr';
import { withQuery } from '@/base/net/address';
import { settings } from '@/base/settings';
import { basestyle } from '@/ui/basestyle';
import { WebPage } from '@/ui/web/WebPage';
import { pageStart } from '../web/pageStart';
import { PdfReader } from './PdfReader';

const office = ['.xls', '.xlsx', '.doc', '.docx', '.txt', '.wps'];

/** A file of a server, as far as the phone can show it. It fills its screen. */
export function FileBody({ address }: { address: string }) {
  const [isBroken, setBroken] = useState(false);
  if (!isBroken && endWith(address, '.pdf')) {
    return <PdfReader url={address} onFailure={() => setBroken(true)} />;
  }
  if (!isBroken && office.some((ending) => endWith(address, ending))) {
    const uri = isIOS ? address : withQuery(settings.officeViewerUrl, { src: address });
    return <WebPage source={{ uri }} {...pageStart} />;
  }
  return (
    <View style={basestyle.contentcontainer}>
      <Text style={basestyle.errToastText}>{isBroken ? '文件读取失败！' : '不支持该格式的预览'}</Text>
    </View>
  );
}
