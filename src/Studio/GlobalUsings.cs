// Clips use the easing functions of the engine.
global using EEaseType = Engine.Tweens.Ease;
