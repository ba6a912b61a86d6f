import type { Navigation } from '../app/navigationRef';
import type { DocumentType } from '../gateway/checkinRecords';

export type ApisPayloads = {
  /** Without a document, the edit is one of the traveller's own data. */
  APIS_VALUE_CHANGED: {
    value: string;
    type: string;
    index: number;
    doc?: DocumentType;
    editType: 'endEdit' | 'picker';
  };
  APIS_CONFIRM_INFORMATION: { navigation: Navigation; index: number };
};
