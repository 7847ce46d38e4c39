import type { Feature, MultiPolygon, Polygon, Position } from 'geojson';
import GeoJSONVT, { type RawTile } from 'geojson-vt';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';

type Country = Feature<Polygon | MultiPolygon, { name: string }>;
type Atlas = Topology<{ countries: GeometryCollection<{ name: string }> }>;

/** The size of an outline tile in its own units, and how far outlines reach beyond its edge. */
export const EXTENT = 4096;
export const BUFFER = 128;

/** The name of a country, and where to write it: the middle of its widest part. `room` is the width there, in degrees. */
export type Label = { name: string; latitude: number; longitude: number; room: number };

export type Outlines = { tile(zoom: number, x: number, y: number): RawTile | null; labels: Label[] };

/**
 * Outlines that cross the date line jump from one edge of the world to the other. This makes them go on beyond the edge
 * instead. The outline of Antarctica goes around the pole, so it is closed along the map's lower edge.
 */
function joinAtDateLine(ring: Position[]): Position[] {
  let shift = 0;
  const points = ring.map(([longitude, latitude], index) => {
    const step = longitude - (ring[index - 1]?.[0] ?? longitude);
    if (Math.abs(step) > 180) shift -= 360 * Math.sign(step);
    return [longitude + shift, latitude];
  });
  const [first] = points;
  return shift ? [...points, [first[0] + shift, -90], [first[0], -90], first] : points;
}

const joinOutlines = (country: Country): Country => {
  const { geometry } = country;
  return geometry.type === 'Polygon'
    ? { ...country, geometry: { ...geometry, coordinates: geometry.coordinates.map(joinAtDateLine) } }
    : {
        ...country,
        geometry: {
          ...geometry,
          coordinates: geometry.coordinates.map((polygon) => polygon.map(joinAtDateLine)),
        },
      };
};

/** A country's height is divided into this many parts. Its width is measured on the lines between them. */
const SCAN_LINES = 12;

/** The longitudes at which an outline crosses a line of latitude, from west to east. */
function crossings(ring: Position[], latitude: number): number[] {
  const found: number[] = [];
  for (let index = 1; index < ring.length; index += 1) {
    const [[x1, y1], [x2, y2]] = [ring[index - 1], ring[index]];
    if (y1 > latitude !== y2 > latitude) found.push(x1 + ((latitude - y1) / (y2 - y1)) * (x2 - x1));
  }
  return found.sort((a, b) => a - b);
}

function labelOf({ geometry, properties }: Country): Label {
  const polygons = geometry.type === 'Polygon' ? [geometry.coordinates] : geometry.coordinates;
  let best: Label = { name: properties.name, latitude: 0, longitude: 0, room: 0 };
  for (const [ring] of polygons) {
    const latitudes = ring.map(([, latitude]) => latitude);
    const [south, north] = [Math.min(...latitudes), Math.max(...latitudes)];
    for (let line = 1; line < SCAN_LINES; line += 1) {
      const latitude = south + ((north - south) * line) / SCAN_LINES;
      const edges = crossings(ring, latitude);
      for (let edge = 1; edge < edges.length; edge += 2) {
        const room = edges[edge] - edges[edge - 1];
        if (room > best.room) {
          best = { ...best, latitude, longitude: (edges[edge] + edges[edge - 1]) / 2, room };
        }
      }
    }
  }
  return best;
}

async function read(atlas: Promise<unknown>): Promise<Outlines> {
  const topology = (await atlas) as Atlas;
  const { features } = feature(topology, topology.objects.countries) as { features: Country[] };
  const countries = features.map(joinOutlines);
  const index = new GeoJSONVT(
    { type: 'FeatureCollection', features: countries },
    { maxZoom: 16, indexMaxZoom: 4, extent: EXTENT, buffer: BUFFER },
  );
  return { tile: (zoom, x, y) => index.getTileRaw(zoom, x, y), labels: countries.map(labelOf) };
}

const atlases = {
  coarse: () => import('world-atlas/countries-50m.json'),
  fine: () => import('world-atlas/countries-10m.json'),
};

const cache: { [detail in keyof typeof atlases]?: Promise<Outlines> } = {};

/** From this zoom on, the coarse outlines would look angular. */
const FINE_ZOOM = 6;

export function loadOutlines(zoom: number): Promise<Outlines> {
  const detail = zoom < FINE_ZOOM ? 'coarse' : 'fine';
  cache[detail] ??= read(atlases[detail]());
  return cache[detail];
}
