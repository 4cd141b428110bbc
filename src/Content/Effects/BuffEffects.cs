using Engine.Effects;
using Engine.Scenes;
using Game.Effects;

namespace Content.Effects;

/// <summary>
/// What is seen around the hero while he is stronger than usual. It stays until whoever asked for it ends it.
/// </summary>
internal static class BuffEffects
{
    public const string Strength = "Strength";

    public static readonly VfxBase All = new()
    {
        VfxInfos = [new(Strength, new Template<VfxView>(Strength, static () => new SceneObject
        {
            Components =
            {
                new VfxView(),
                new ParticleEmitter(Particles.RisingLight with { Rate = 9, Colors = [EffectLayers.Warm] }),
            },
        }), InitCapacity: 1)],
    };
}
