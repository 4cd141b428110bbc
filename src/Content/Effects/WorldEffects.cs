using Zindle.Vfx;
using static Content.Effects.EffectLayers;

namespace Content.Effects;

/// <summary>Effects of everyday work, such as cutting wood and mining.</summary>
public static class WorldEffects
{
    /// <summary>Degrees by which chips fly forward, away from the face of the worker.</summary>
    private const float Tilt = 50;

    public static readonly Template<VfxObject> ChopWood = Make("ChopWood", 1.6f, static () =>
    [
        new(0.8f, new ParticleEmitter(Particles.WoodChips), Tilt),
        new(2, new ParticleEmitter(Particles.Leaves)),
        new(0.8f, new ParticleEmitter(Particles.Flash)),
    ]);

    public static readonly Template<VfxObject> ChopStone = Make("ChopStone", 1.2f, static () =>
    [
        new(0.5f, new ParticleEmitter(Particles.StoneChips), Tilt),
        new(0.5f, new ParticleEmitter(Particles.Sparks), Tilt),
        new(0.5f, new ParticleEmitter(Particles.Glints), Tilt),
        new(0.5f, new ParticleEmitter(Particles.Flash with { Size = 0.7f, Life = 0.1f })),
    ]);

    /// <summary>The last blow, which breaks a rock. Lumps and dust don't fly higher than the hero's belt.</summary>
    public static readonly Template<VfxObject> BreakStone = Make("BreakStone", 1.5f, static () =>
    [
        new(0.4f, new ParticleEmitter(Particles.StoneChips with
        {
            Burst = 14,
            Angle = 65,
            Ring = 0.3f,
            Speed = (2, 4.4f),
            Size = (0.5f, 1.2f),
            Life = (0.5f, 0.9f),
        }), Tilt: 35),
        new(0.5f, new ParticleEmitter(Particles.Glints with { Burst = 9, Speed = (2.5f, 5.5f) }), Tilt: 20),
        new(0.1f, new ParticleEmitter(Particles.Dust with
        {
            Burst = 12,
            Ring = 0.5f,
            Speed = (1.2f, 2.6f),
            Size = (0.25f, 0.55f),
            Life = (0.35f, 0.7f),
        })),
        new(0.5f, new ParticleEmitter(Particles.Flash)),
    ]);

    public static readonly Template<VfxObject> Shear = Make("Shear", 1.2f, static () =>
        [new(0.8f, new ParticleEmitter(Particles.Wool))]);

    public static readonly Template<VfxObject> Splash = Make("Splash", 0.8f, static () =>
        [new(0, new ParticleEmitter(Particles.Splash))]);

    public static readonly Template<VfxObject> Collected = Make("Collected", 1.1f, static () =>
        [new(0.3f, new ParticleEmitter(Particles.Sparkles with { Burst = 6, Area = new Vector3(0.3f) }))]);

    /// <summary>Something on the ground has been picked up, and dust rises where it was.</summary>
    public static readonly Template<VfxObject> PickedUp = Make("PickedUp", 1.1f, static () =>
    [
        new(0.1f, new ParticleEmitter(Particles.Puff with { Burst = 8, Ring = 0.4f })),
        new(0.7f, new ParticleEmitter(Particles.Sparkles with { Burst = 8, Area = new Vector3(0.4f) })),
    ]);
}
