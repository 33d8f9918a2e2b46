// A page made with the engine alone, to try it out: `npm start`, then /demo/engine.html.
import { resources, stage } from '#engine';
import { RosterPage } from './RosterPage';

resources.mapUrl = (path) => `/resource/${path}`;
await Promise.all([
  stage.start(document.getElementById('stage') ?? document.body),
  resources.loadManifest('default.res.json').then(() => resources.loadGroup('preload')),
]);
stage.addChild(new RosterPage());
