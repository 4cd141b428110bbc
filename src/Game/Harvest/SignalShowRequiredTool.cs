namespace Game.Harvest;

/// <param name="ItemType">Item type of the required tool.</param>
public readonly record struct SignalShowRequiredTool(string ItemType, Vector3 WorldPosition);
