using Game.Effects;

namespace Content.Effects;

/// <summary>
/// Effects around the hero while he has a buff: a short flash at first, and a light that stays until the caller ends
/// it.
/// </summary>
internal static class BuffEffects
{
    public const string Surge = "Surge";
    public const string Strength = "Strength";

    private const float FlashSeconds = 1.4f;

    /// <summary>The light that stays.</summary>
    public static readonly Template<VfxView> Light = Make(Strength, static () => new VfxView(),
        Particles.RisingLight with { Rate = 9, Duration = float.PositiveInfinity, Colors = [EffectLayers.Warm] });

    public static readonly VfxBase All = new()
    {
        VfxInfos =
        [
            new(Surge, Make(Surge, static () => new VfxView { AutoKill = true, KillDelay = FlashSeconds },
                Particles.RisingLight with { Rate = 0, Burst = 26, Colors = [EffectLayers.Warm] }), InitCapacity: 1),
            new(Strength, Light, InitCapacity: 1),
        ],
    };

    private static Template<VfxView> Make(string name, Func<VfxView> view, ParticleEffect particles) =>
        new(name, () => new SceneObject { Components = { view(), new ParticleEmitter(particles) } });
}
