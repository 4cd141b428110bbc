namespace Game.Entities;

/// <summary>The command buffer of a level.</summary>
public sealed class GameCommandBuffer : CommandBuffer;
