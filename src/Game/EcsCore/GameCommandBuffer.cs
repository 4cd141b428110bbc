using Engine.Entities;

namespace Game.EcsCore;

/// <summary>The command buffer of a level.</summary>
public sealed class GameCommandBuffer : CommandBuffer;
