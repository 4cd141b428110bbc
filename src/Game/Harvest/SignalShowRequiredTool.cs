namespace Game.Harvest;

/// <param name="ItemType">The line of items that it belongs to.</param>
public readonly record struct SignalShowRequiredTool(string ItemType, Vector3 WorldPosition);
