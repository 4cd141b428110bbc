using Zindle.Vfx;
using static Content.Effects.EffectLayers;

namespace Content.Effects;

/// <summary>Effects of attacks, shots and fallen units. Many of them play at the same time, so each is small.</summary>
public static class BattleEffects
{
    /// <summary>A weapon hits a unit.</summary>
    public static readonly Template<VfxObject> Clash = Make("Clash", 0.45f, static () =>
    [
        new(0, new ParticleEmitter(Particles.Flash with { Size = 0.5f, Life = 0.12f })),
        new(0, new ParticleEmitter(Particles.Sparks with { Burst = 8, Size = (0.13f, 0.26f), Life = (0.25f, 0.45f) })),
    ]);

    /// <summary>A weapon hits something made of wood, such as a gate.</summary>
    public static readonly Template<VfxObject> Splinters = Make("Splinters", 1,
        static () => Debris(Particles.WoodChips, (0.8f, 1.7f)));

    /// <summary>A weapon hits stone.</summary>
    public static readonly Template<VfxObject> Chips = Make("Chips", 1,
        static () => Debris(Particles.StoneChips, (0.4f, 0.9f)));

    /// <summary>The trail of a blade in front of the attacker.</summary>
    public static readonly Template<VfxObject> OurSlash = Slash("Our slash", Color.Hex("#FFF6D8"));

    public static readonly Template<VfxObject> TheirSlash = Slash("Their slash", Color.Hex("#FF9A8A"));

    /// <summary>A club hits the ground: a flat ring of dust, flying stones and a visible shock wave.</summary>
    public static readonly Template<VfxObject> Quake = Make("Quake", 1.2f, static () =>
    [
        new(0.12f, Ring(2.7f, 0.4f, Color.Hex("#FFE3B0").WithAlpha(0.9f), hole: 0.66f)),
        new(0.1f, new ParticleEmitter(Particles.Dust with
        {
            Burst = 14,
            Ring = 0.5f,
            Angle = 12,
            Speed = (3.2f, 5),
            Size = (0.35f, 0.7f),
            Life = (0.35f, 0.7f),
        })),
        new(0.1f, new ParticleEmitter(Particles.Rubble with
        {
            Burst = 7,
            Ring = 0.3f,
            Angle = 35,
            Size = (1.2f, 2.6f),
            Speed = (3, 6),
            Life = (0.5f, 0.9f),
        })),
    ]);

    /// <summary>A fallen unit disappears.</summary>
    public static readonly Template<VfxObject> Gone = Make("Gone", 1, static () =>
    [
        new(0.2f, new ParticleEmitter(Particles.Soul with { Burst = 7, Ring = 0.25f })),
    ]);

    /// <summary>A ballista shoots: a flash and sparks at the front, dust on the ground.</summary>
    public static readonly Template<VfxObject> BallistaShot = Make("Twang", 0.8f, static () =>
    [
        new(1.3f, new ParticleEmitter(Particles.Flash with { Size = 2, Life = 0.12f })),
        new(1.3f, new ParticleEmitter(Particles.Sparks with
        {
            Burst = 12,
            Angle = 25,
            Speed = (6, 12),
            Size = (0.1f, 0.2f),
        }), Tilt: 80),
        new(0.1f, new ParticleEmitter(Particles.Dust with { Burst = 12, Ring = 1.6f, Size = (0.3f, 0.6f) })),
    ]);

    /// <summary>A hit that defeats its target.</summary>
    public static readonly Template<VfxObject> LastBlow = Make("Last blow", 0.5f, static () =>
    [
        new(0.9f, new ParticleEmitter(Particles.Flash with { Size = 0.6f, Life = 0.12f })),
        new(0.9f, new ParticleEmitter(Particles.Sparks with { Burst = 9, Speed = (4, 8) })),
    ]);

    public static readonly Template<VfxObject> Healed = Make("Healed", 1.7f, static () =>
        [new(0.1f, new ParticleEmitter(Particles.RisingLight))]);

    /// <summary>A fallen unit has come back.</summary>
    public static readonly Template<VfxObject> Returned = Make("Returned", 1.8f, static () =>
    [
        new(0.12f, Ring(1.8f, 0.5f, Warm.WithAlpha(0.9f))),
        new(0.1f, new ParticleEmitter(Particles.RisingLight with { Colors = [Warm, Color.White] })),
        new(0.1f, new ParticleEmitter(Particles.Puff with { Burst = 8, Ring = 0.5f })),
    ]);

    /// <summary>A new tool or weapon appears in the hand.</summary>
    public static readonly Template<VfxObject> Armed = Make("Armed", 1.1f, static () =>
    [
        new(1, new SoftLight { Size = new Vector2(0.9f), Seconds = 0.4f, Color = Warm.WithAlpha(0.7f) }),
        new(1, new ParticleEmitter(Particles.Sparkles with { Burst = 7, Area = new Vector3(0.4f) })),
    ]);

    /// <summary>Surrounds a unit that can't be hurt for a while.</summary>
    public static readonly Template<VfxObject> Shielded = Make("Shielded", 3, static () =>
    [
        new(0.8f, new SoftLight
        {
            Size = new Vector2(1.25f),
            Seconds = 3,
            Color = Color.Hex("#9CD2FF").WithAlpha(0.45f),
            Strength = new Curve { { 0, 0 }, { 0.05f, 1 }, { 0.85f, 0.8f }, { 1, 0 } },
        }),
    ]);

    /// <summary>A unit has become stronger.</summary>
    public static readonly Template<VfxObject> Empowered = Make("Empowered", 1.7f, static () =>
        [new(0.1f, new ParticleEmitter(Particles.RisingLight with { Colors = [Color.Hex("#FFC24A"), Warm] }))]);

    private static EffectLayers.Layer[] Debris(ParticleEffect kind, (float Min, float Max) size) =>
    [
        new(0, new ParticleEmitter(Particles.Flash with { Size = 0.7f, Life = 0.12f })),
        new(0, new ParticleEmitter(kind with { Burst = 7, Angle = 40, Speed = (3, 6), Size = size }), Tilt: 50),
        new(0, new ParticleEmitter(Particles.Puff with { Burst = 4, Speed = (0.8f, 1.8f), Size = (0.3f, 0.6f) }), Tilt: 60),
    ];

    private static Template<VfxObject> Slash(string name, Color color) => Make(name, 0.25f, () =>
    [
        new(0.75f, new SoftLight
        {
            Size = new Vector2(1.3f),
            Hole = 0.5f,
            Arc = 130,
            Sweep = -150,
            Seconds = 0.22f,
            Color = color.WithAlpha(0.9f),
            Strength = new Curve { { 0, 0.4f }, { 0.3f, 1 }, { 1, 0 } },
            Shine = 0.35f,
            Softness = 0.7f,
        }),
    ]);
}
