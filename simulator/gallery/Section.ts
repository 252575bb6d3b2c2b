import type { TemplateResult } from 'lit';

/** Widgets of one kind in their states, each under its tag. */
export interface Section {
  title: string;
  /** Stands in the gallery's view, with the shared look of page views. */
  content: TemplateResult;
}
