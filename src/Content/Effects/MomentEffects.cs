using Content.Models;
using Zindle.Vfx;
using static Content.Effects.EffectLayers;

namespace Content.Effects;

/// <summary>Effects of important moments, such as a finished building or an opened chest.</summary>
public static class MomentEffects
{
    /// <summary>
    /// Creates effects in advance while a level loads, as many as play at the same time. Otherwise, their first use would
    /// delay the game.
    /// </summary>
    public static void Prepare()
    {
        foreach (var (effect, count) in new[]
        {
            (Thud, 3), (SmallThud, 4), (Trickle, 1), (Burst, 1), (LightRing, 1), (Celebration, 2), (Chop, 2), (CrownFalls, 1),
            (BattleEffects.Clash, 8), (BattleEffects.OurSlash, 5), (BattleEffects.TheirSlash, 5), (BattleEffects.Gone, 3),
            (BattleEffects.Splinters, 5), (BattleEffects.Chips, 5),
        })
        {
            VfxPool.Instance.Prepare(effect, count);
        }
    }

    /// <summary>Something heavy hits the ground.</summary>
    public static readonly Template<VfxObject> Thud = Make("Thud", 1, static () =>
        [new(0.15f, new ParticleEmitter(Particles.Dust with
        {
            Burst = 20,
            Ring = 1.5f,
            Size = (0.35f, 0.8f),
            Speed = (2, 4.2f),
        }))]);

    public static readonly Template<VfxObject> SmallThud = Make("Small thud", 0.8f, static () =>
        [new(0.1f, new ParticleEmitter(Particles.Puff with
        {
            Burst = 6,
            Ring = 0.4f,
            Speed = (0.8f, 1.6f),
            Size = (0.16f, 0.32f),
        }))]);

    /// <summary>Something bursts: a flash, chips and a cloud of dust.</summary>
    public static readonly Template<VfxObject> Burst = Make("Burst", 1.1f, static () =>
    [
        new(0, new ParticleEmitter(Particles.Flash with { Size = 2.6f, Life = 0.16f })),
        new(0, new ParticleEmitter(Particles.WoodChips with { Burst = 14, Speed = (3.5f, 7), Size = (1, 2) })),
        new(0, new ParticleEmitter(Particles.Dust with
        {
            Burst = 9,
            Ring = 0.5f,
            Angle = 80,
            Speed = (1, 2.6f),
            Size = (0.4f, 0.9f),
        })),
    ]);

    /// <summary>Dust falls from the joints of a shaking building.</summary>
    public static readonly Template<VfxObject> Trickle = Make("Trickle", 0.9f, static () =>
        [new(0.1f, new ParticleEmitter(Particles.Puff with
        {
            Burst = 0,
            Rate = 26,
            Duration = 0.35f,
            Ring = 1.6f,
            Size = (0.14f, 0.34f),
        }))]);

    /// <summary>Rings of light that expand over the ground, with a glow above them.</summary>
    public static readonly Template<VfxObject> LightRing = Make("Light ring", 1.1f, static () =>
    [
        new(0.2f, Ring(4.6f, 0.62f, Warm.WithAlpha(0.95f))),
        new(0.2f, Ring(3.4f, 0.55f, Color.White.WithAlpha(0.7f), delay: 0.09f)),
        new(0.25f, new SoftLight
        {
            Size = new Vector2(3.6f),
            Seconds = 0.7f,
            LiesFlat = true,
            Color = Warm.WithAlpha(0.55f),
        }),
    ]);

    public static readonly Template<VfxObject> Celebration = Make("Celebration", 2.6f, static () =>
    [
        new(0.6f, new ParticleEmitter(Particles.Confetti with { Burst = 24, Angle = 26 })),
        new(1.4f, new ParticleEmitter(Particles.Sparkles with { Area = new Vector3(1.2f, 1.2f, 1.2f), Burst = 7 })),
    ]);

    /// <summary>Confetti falls over the whole screen.</summary>
    public static readonly Template<VfxObject> PaperRain = Make("Paper rain", 11, static () =>
        [new(0, new ParticleEmitter(Particles.Confetti with
        {
            Burst = 60,
            Rate = 50,
            Duration = 8,
            Size = (1.1f, 1.9f),
            Area = new Vector3(8.5f, 3, 3),
            Angle = 180,
            Speed = (0.3f, 1.6f),
            Gravity = 2.4f,
            Life = (2.4f, 3.6f),
        }))]);

    /// <summary>A stone wall or tower collapses: stones fly up and dust spreads.</summary>
    public static readonly Template<VfxObject> Crash = Make("Crash", 1.5f, static () =>
    [
        new(0.3f, new ParticleEmitter(Particles.Rubble)),
        new(0.2f, new ParticleEmitter(Particles.Dust with
        {
            Burst = 16,
            Ring = 1,
            Size = (0.6f, 1.3f),
            Speed = (1.5f, 3.6f),
            Life = (0.5f, 1.1f),
            Colors = EveningDust,
        })),
    ]);

    /// <summary>A wooden wall or tower collapses. Planks and chips fly forward, away from the attacker.</summary>
    public static readonly Template<VfxObject> TimberCrash = Make("Timber crash", 1.2f, static () =>
    [
        new(0.7f, new ParticleEmitter(Particles.WoodChips with
        {
            Burst = 16,
            Ring = 0.6f,
            Angle = 45,
            Speed = (3, 6.5f),
            Size = (1.2f, 3.2f),
            Life = (0.4f, 0.8f),
            Colors = [Palette.DarkWood, Palette.Wood, Color.Hex("#7A4B3F")],
        }), Tilt: 50),
        new(0.2f, new ParticleEmitter(Particles.Dust with
        {
            Burst = 12,
            Ring = 1,
            Size = (0.4f, 0.9f),
            Speed = (1.5f, 3.6f),
            Life = (0.4f, 0.8f),
            Colors = EveningDust,
        })),
    ]);

    /// <summary>A gate is broken open.</summary>
    public static readonly Template<VfxObject> GateBurst = Make("Gate burst", 1.4f, static () =>
    [
        new(1, new SoftLight { Size = new Vector2(2.2f), Seconds = 0.25f, Color = Color.Hex("#FFD08A"), Shine = 0.6f }),
        new(1, new ParticleEmitter(Particles.Sparks with
        {
            Burst = 16,
            Speed = (5, 11),
            Size = (0.1f, 0.18f),
            Life = (0.25f, 0.5f),
        })),
        new(0.8f, new ParticleEmitter(Particles.WoodChips with
        {
            Burst = 12,
            Speed = (4, 8),
            Size = (1.2f, 2.6f),
            Colors = [Color.Hex("#4A2F3B"), Color.Hex("#7A4B3F")],
        })),
        new(0.6f, new ParticleEmitter(Particles.Dust with
        {
            Burst = 12,
            Ring = 0.6f,
            Angle = 70,
            Size = (0.5f, 1.2f),
            Colors = EveningDust,
        })),
    ]);

    /// <summary>A star appears.</summary>
    public static readonly Template<VfxObject> StarBorn = Make("Star born", 0.9f, static () =>
    [
        new(0, new SoftLight { Size = new Vector2(1.5f), Seconds = 0.45f, Color = Warm.WithAlpha(0.9f) }),
        new(0, new ParticleEmitter(Particles.Sparkles with
        {
            Burst = 7,
            Area = new Vector3(0.3f),
            Angle = 180,
            Speed = (1, 2.4f),
            Life = (0.3f, 0.6f),
        })),
    ]);

    /// <summary>A chest opens: a flash, a beam that stays for a while, a ring of light and golden sparks.</summary>
    public static readonly Template<VfxObject> ChestBurst = Make("Chest burst", 1.6f, static () =>
    [
        new(0.6f, new ParticleEmitter(Particles.Flash with { Size = 2.6f, Life = 0.12f })),
        new(0.6f, new SoftLight { Size = new Vector2(1.7f), Seconds = 0.4f, Color = Warm.WithAlpha(0.55f) }),
        new(2, new SoftLight
        {
            Size = new Vector2(0.75f, 2.3f),
            Stands = true,
            Seconds = 1.35f,
            Color = Color.Hex("#FFE27A").WithAlpha(0.85f),
            Strength = new Curve { { 0, 0 }, { 0.08f, 1 }, { 0.6f, 0.7f }, { 1, 0 } },
            Growth = new Curve { { 0, 0.4f }, { 0.12f, 1.15f, Ease.OutQuad }, { 0.25f, 1 }, { 1, 0.9f } },
        }),
        new(0.1f, Ring(2.6f, 0.5f, Warm.WithAlpha(0.9f))),
        new(0.6f, new ParticleEmitter(Particles.Sparkles with
        {
            Burst = 16,
            Angle = 60,
            Speed = (2.5f, 6),
            Gravity = 5,
            Size = (0.2f, 0.5f),
            Area = new Vector3(0.3f, 0, 0.2f),
            Life = (0.6f, 1.2f),
        })),
    ]);

    /// <summary>An axe hits a tree. The chips fly forward.</summary>
    public static readonly Template<VfxObject> Chop = Make("Chop", 1.4f, static () =>
    [
        new(0.7f, new ParticleEmitter(Particles.Flash with { Size = 0.9f, Life = 0.1f })),
        new(0.7f, new ParticleEmitter(Particles.WoodChips with { Burst = 12, Angle = 42, Speed = (4.5f, 8),
            Size = (0.8f, 1.5f) }), Tilt: 48),
        new(0.8f, new ParticleEmitter(Particles.Glints), Tilt: 48),
        new(2.1f, new ParticleEmitter(Particles.Leaves with { Burst = 8 })),
    ]);

    /// <summary>The crown of a felled tree hits the ground.</summary>
    public static readonly Template<VfxObject> CrownFalls = Make("Crown falls", 1.7f, static () =>
    [
        new(0.5f, new ParticleEmitter(Particles.Leaves with
        {
            Burst = 18,
            Area = new Vector3(0.9f, 0.3f, 0.9f),
            Angle = 70,
            Speed = (2, 4.5f),
            Size = (1, 1.7f),
            // The leaves fall quickly, so that they have landed before the hero walks there.
            Gravity = 6,
            Life = (0.5f, 0.9f),
        })),
        new(0.1f, new ParticleEmitter(Particles.Dust with { Burst = 13, Ring = 0.8f, Size = (0.3f, 0.65f) })),
    ]);

    /// <summary>The whole castle glows while it is upgraded.</summary>
    public static readonly Template<VfxObject> CastleLight = Make("Castle light", 2.2f, static () =>
    [
        new(3, new SoftLight
        {
            Size = new Vector2(7),
            Seconds = 0.7f,
            Color = Color.Hex("#FFC95C").WithAlpha(0.22f),
            Strength = new Curve { { 0, 0 }, { 0.25f, 1 }, { 1, 0 } },
        }),
        new(0.3f, new SoftLight
        {
            Size = new Vector2(9),
            Seconds = 1.8f,
            LiesFlat = true,
            Color = Color.Hex("#FFC95C").WithAlpha(0.4f),
        }),
        new(0.2f, new ParticleEmitter(Particles.RisingLight with
        {
            Rate = 46,
            Duration = 1.3f,
            Ring = 4.6f,
            Speed = (2.5f, 5),
            Size = (0.14f, 0.3f),
            Life = (0.7f, 1.3f),
            Colors = [Palette.Gold, Warm, Color.Hex("#6FA8FF")],
        })),
    ]);

    /// <summary>A small firework: a ball of sparks with a short flash.</summary>
    public static readonly Template<VfxObject> Firework = Make("Firework", 1.4f, static () =>
    [
        new(0, new SoftLight { Size = new Vector2(1.6f), Seconds = 0.3f, Color = Color.Hex("#FFC95C").WithAlpha(0.5f) }),
        new(0, new ParticleEmitter(Particles.Sparks with
        {
            Burst = 30,
            Angle = 180,
            Speed = (4.5f, 6),
            Gravity = 3,
            Drag = 0.9f,
            Life = (0.6f, 1.1f),
            Size = (0.2f, 0.32f),
            Streak = 0.09f,
            Colors = [Palette.Gold, Color.Hex("#FFF3B8"), Color.Hex("#6FA8FF"), Palette.Blossom],
            LastColor = null,
            FadeOut = 0.5f,
        })),
    ]);

    /// <summary>
    /// Large fireworks for a dark sky, in several colours. Their sparks hang in the air and sink slowly.
    /// </summary>
    public static readonly IReadOnlyList<Template<VfxObject>> Rockets =
        [.. new[] { "#FFD76A", "#FF8FB4", "#8FC4FF", "#B6F0A0" }.Select(static color => Make("Rocket", 2.6f, () =>
        [
            new(0, new SoftLight { Size = new Vector2(7), Seconds = 0.5f, Color = Color.Hex(color).WithAlpha(0.35f) }),
            new(0, new ParticleEmitter(Particles.Sparks with
            {
                Burst = 70,
                Angle = 180,
                Speed = (8, 11),
                Gravity = 2.2f,
                Drag = 0.85f,
                Life = (1.1f, 2.1f),
                Size = (0.2f, 0.38f),
                Streak = 0.12f,
                Additive = 0.35f,
                Colors = [Color.Hex(color), Color.Hex(color).Shade(1.2f)],
                LastColor = null,
                FadeOut = 0.5f,
            })),
        ]))];

    /// <summary>A boat dips into the water.</summary>
    public static readonly Template<VfxObject> HullSplash = Make("Hull splash", 0.9f, static () =>
    [
        new(0.1f, new ParticleEmitter(Particles.Splash with { Burst = 14, Ring = 1.1f, Size = (0.14f, 0.32f) })),
        // The ring starts large, so that it doesn't appear on the deck.
        new(0.12f, Ring(2.8f, 0.7f, Color.White.WithAlpha(0.75f), hole: 0.8f, from: 0.6f)),
    ]);
}
