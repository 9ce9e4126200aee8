/*
 * Attaches the name to the address itself; no file is moved.
 */
import { namedAddress } from './localPath';

export const namedFile = async (uri: string, name: string) => namedAddress(uri, name);
