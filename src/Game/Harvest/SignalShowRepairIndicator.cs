/*
 * Signal payload that ties a repair time to a target object and a world position.
 */
namespace Game.Harvest;

public readonly record struct SignalShowRepairIndicator(Vector3 WorldPosition, SceneObject TargetGo, float RepairTime);
