using Engine.Loop;

namespace Engine.Effects;

/// <summary>Random numbers for all particles. With a fixed seed, runs in virtual time always look the same.</summary>
internal sealed class ParticleRandom : LoopModule
{
    public Random Random { get; } = new(11);
}
