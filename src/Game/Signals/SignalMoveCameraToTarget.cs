/*
 * Asks for the camera to move to an object in the scene.
 */
using Engine.Scenes;

namespace Game.Signals;

public readonly record struct SignalMoveCameraToTarget(Transform Target);
