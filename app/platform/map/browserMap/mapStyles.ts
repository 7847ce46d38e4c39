/**
 * The rules of Leaflet's style sheet that this map needs. The package's own file refers to pictures that Metro can't
 * bundle.
 */
const rules = `
.leaflet-container { overflow: hidden; -webkit-tap-highlight-color: transparent; }
.leaflet-pane, .leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container, .leaflet-layer,
.leaflet-pane > svg { position: absolute; left: 0; top: 0; }
.leaflet-tile, .leaflet-marker-icon { user-select: none; }
.leaflet-tile { visibility: hidden; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-pane { z-index: 400; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-pane > svg path, .leaflet-tile-container { pointer-events: none; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.leaflet-zoom-anim .leaflet-zoom-hide { visibility: hidden; }
.leaflet-interactive { cursor: pointer; }
.leaflet-grab { cursor: grab; }
.leaflet-dragging .leaflet-grab { cursor: grabbing; }
.leaflet-touch-zoom { touch-action: pan-x pan-y; }
.leaflet-touch-drag { touch-action: none; }
`;

/**
 * Puts the rules into the page as a new `style` element. It doesn't look for an earlier one, so a
 * second call would add them again. `BrowserMap.tsx` calls it while its module loads, which
 * happens once and before it creates a map.
 */
export function addMapStyles() {
  const style = document.createElement('style');
  style.textContent = rules;
  // At the end of the head, these rules win over equally specific ones in the style sheets that
  // are already there.
  document.head.append(style);
}
