import { readDocument } from '../../framework/widgets/texts/readDocument';

window.readDocument = readDocument;
