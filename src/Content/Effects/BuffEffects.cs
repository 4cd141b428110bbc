using Game.Effects;

namespace Content.Effects;

/// <summary>
/// What is seen around the hero while he is stronger than usual: a flash at first, and a light that stays until whoever asked
/// for it ends it.
/// </summary>
internal static class BuffEffects
{
    public const string Surge = "Surge", Strength = "Strength";

    /// <summary>Seconds.</summary>
    private const float Flash = 1.4f;

    public static readonly VfxBase All = new()
    {
        VfxInfos =
        [
            Make(Surge, static () => new VfxView { AutoKill = true, KillDelay = Flash },
                Particles.RisingLight with { Rate = 0, Burst = 26, Colors = [EffectLayers.Warm] }),
            Make(Strength, static () => new VfxView(), Particles.RisingLight with { Rate = 9, Colors = [EffectLayers.Warm] }),
        ],
    };

    private static VfxInfo Make(string name, Func<VfxView> view, ParticleEffect particles) => new(name,
        new Template<VfxView>(name, () => new SceneObject { Components = { view(), new ParticleEmitter(particles) } }), InitCapacity: 1);
}
