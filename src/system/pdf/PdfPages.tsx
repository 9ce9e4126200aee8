'use dom';

import type { DOMProps } from 'expo/dom';
// The library finds its worker, and the viewer the library, among the globals: this order counts.
import './oldWebViews';
import 'pdfjs-dist/legacy/build/pdf.worker.mjs';
import {
  AnnotationEditorType,
  AnnotationMode,
  getDocument,
  TouchManager,
  VerbosityLevel,
} from 'pdfjs-dist/legacy/build/pdf.mjs';
import { EventBus, PDFViewer } from 'pdfjs-dist/legacy/web/pdf_viewer.mjs';
import { useEffect, useRef } from 'react';
import { base64decode } from '@/base/tools/base64';
import { SupportFiles } from './supportFiles';

export interface PdfPagesProps {
  /** Gives the file as Base64. */
  read(): Promise<string>;
  onRead(numberOfPages: number): Promise<void>;
  onPage(page: number): Promise<void>;
  onFailure(): Promise<void>;
  dom?: DOMProps;
}

/** What the viewer needs of its own style sheet to show pages alone. */
const look = `
.pdf { position: absolute; top: 0; right: 0; bottom: 0; left: 0; overflow: auto; background: #e9edf5; }
.pdfViewer .page {
  --user-unit: 1;
  --total-scale-factor: calc(var(--scale-factor) * var(--user-unit));
  --scale-round-x: 1px;
  --scale-round-y: 1px;
  position: relative;
  margin: 0 auto 8px;
  background: #fff;
}
.pdfViewer .canvasWrapper { width: 100%; height: 100%; overflow: hidden; }
.pdfViewer .annotationLayer { display: none; }
.pdfViewer canvas { position: absolute; top: 0; left: 0; width: 100%; height: 100%; }
`;

/** A PDF file as wide as the screen, page below page; two fingers make it larger. */
export default function PdfPages({ read, onRead, onPage, onFailure }: PdfPagesProps) {
  const box = useRef<HTMLDivElement>(null);
  const actions = useRef({ read, onRead, onPage, onFailure });

  useEffect(() => {
    const container = box.current!;
    const ending = new AbortController();
    const { signal } = ending;
    const eventBus = new EventBus();
    const options = {
      container,
      eventBus,
      // Its types don't know that it takes one.
      abortSignal: signal,
      removePageBorders: true,
      // Stamps and filled forms are drawn with their page. Nothing lies over it.
      annotationMode: AnnotationMode.ENABLE,
      annotationEditorMode: AnnotationEditorType.DISABLE,
      textLayerMode: 0,
    };
    const viewer = new PDFViewer(options);
    const fit = () => (viewer.currentScaleValue = 'page-width');
    let fitting = 0;
    eventBus.on('pagesinit', () => {
      fit();
      fitting = viewer.currentScale;
    });
    eventBus.on('pagechanging', ({ pageNumber }: { pageNumber: number }) =>
      actions.current.onPage(pageNumber),
    );
    new TouchManager({
      container,
      signal,
      onPinching: (origin: number[], before: number, now: number, pan: number[]) =>
        viewer.updateScale({ scaleFactor: now / before, drawingDelay: 400, origin, pan }),
      onPinchEnd: () => viewer.currentScale < fitting && fit(),
    });

    const show = async () => {
      const data = base64decode(await actions.current.read());
      const reading = getDocument({
        data,
        BinaryDataFactory: SupportFiles,
        verbosity: VerbosityLevel.ERRORS,
      });
      const file = await reading.promise;
      if (signal.aborted) return;
      viewer.setDocument(file);
      await actions.current.onRead(file.numPages);
    };
    show().catch(() => void (signal.aborted || actions.current.onFailure()));
    return () => {
      ending.abort();
      void viewer.pdfDocument?.loadingTask.destroy();
    };
  }, []);

  return (
    <div ref={box} className="pdf">
      <div className="pdfViewer" />
      <style>{look}</style>
    </div>
  );
}
