// Clips are written with the eases of the engine; there is one table of them.
global using EEaseType = Engine.Tweens.Ease;
