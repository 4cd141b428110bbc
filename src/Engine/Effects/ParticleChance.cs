using Engine.Loop;

namespace Engine.Effects;

/// <summary>One source of chance for all particles: a run in virtual time looks like the last one.</summary>
internal sealed class ParticleChance : LoopModule
{
    public Random Random { get; } = new(11);
}
