/*
 * Carries a world position, a scene object and a repair time as one immutable value.
 */
using System.Numerics;
using Engine.Scenes;

namespace Game.Ui;

public readonly record struct SignalShowRepairIndicator(Vector3 WorldPosition, SceneObject TargetGo, float RepairTime);
