using Game.Effects;

namespace Content.Effects;

/// <summary>
/// Effects around the hero while he has a buff: a short flash at first, and a light that stays until the caller ends
/// it.
/// </summary>
internal static class BuffEffects
{
    public const string Surge = "Surge", Strength = "Strength";

    private const float FlashSeconds = 1.4f;

    public static readonly VfxBase All = new()
    {
        VfxInfos =
        [
            Make(Surge, static () => new VfxView { AutoKill = true, KillDelay = FlashSeconds },
                Particles.RisingLight with { Rate = 0, Burst = 26, Colors = [EffectLayers.Warm] }),
            Make(Strength, static () => new VfxView(), Particles.RisingLight with { Rate = 9, Colors = [EffectLayers.Warm] }),
        ],
    };

    private static VfxInfo Make(string name, Func<VfxView> view, ParticleEffect particles) => new(name,
        new Template<VfxView>(name, () => new SceneObject { Components = { view(), new ParticleEmitter(particles) } }), InitCapacity: 1);
}
