import { Question } from './Question';

/** A screen over the pages that asks nothing: the user looks at it and closes it. */
export abstract class FullScreen extends Question<void> {
  override place: Question<void>['place'] = 'full';
  override cancel = () => this.resolve();
}
