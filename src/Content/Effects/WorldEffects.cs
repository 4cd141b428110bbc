using System.Numerics;
using Engine.Effects;
using Engine.Scenes;
using Zindle.Vfx;

namespace Content.Effects;

/// <summary>The effects that the game plays in the world, taken from a pool and given back when they are over.</summary>
public static class WorldEffects
{
    public static readonly Template<VfxObject> ChopWood = Make("ChopWood", 1.6f,
        (Particles.WoodChips, 0.8f), (Particles.Leaves, 2), (Particles.Flash, 0.8f));

    public static readonly Template<VfxObject> ChopStone = Make("ChopStone", 1.2f,
        (Particles.StoneChips, 0.5f), (Particles.Sparks, 0.5f), (Particles.Flash, 0.5f));

    public static readonly Template<VfxObject> Landing = Make("Landing", 0.6f, (Particles.Puff, 0.1f));

    /// <summary>A building has dropped into its place.</summary>
    public static readonly Template<VfxObject> Built = Make("Built", 2.4f,
        (Particles.Dust with { Ring = 1.7f, Burst = 34 }, 0.25f), (Particles.Confetti, 1.5f),
        (Particles.Sparkles with { Area = new Vector3(1.8f, 1.5f, 1.8f), Burst = 22 }, 2));

    public static readonly Template<VfxObject> Hit = Make("Hit", 0.5f, (Particles.Sparks, 0), (Particles.Flash, 0));

    public static readonly Template<VfxObject> Fallen = Make("Fallen", 1.1f,
        (Particles.Soul, 0.3f), (Particles.Dust with { Burst = 8, Ring = 0.3f }, 0.1f));

    public static readonly Template<VfxObject> Healed = Make("Healed", 1.7f, (Particles.RisingLight, 0.1f));

    public static readonly Template<VfxObject> Splash = Make("Splash", 0.8f, (Particles.Splash, 0));

    public static readonly Template<VfxObject> Collected = Make("Collected", 1.1f,
        (Particles.Sparkles with { Burst = 6, Area = new Vector3(0.3f) }, 0.3f));

    public static IReadOnlyList<Template<VfxObject>> All =>
        [ChopWood, ChopStone, Landing, Built, Hit, Fallen, Healed, Splash, Collected];

    private static Template<VfxObject> Make(string name, float seconds,
        params (ParticleEffect Effect, float Height)[] parts) => new(name, () =>
    {
        var root = new SceneObject { Components = { new VfxObject { LifeTime = seconds } } };
        foreach (var (effect, height) in parts)
        {
            root.Children.Add(new SceneObject("Particles")
            {
                Transform = { LocalPosition = new Vector3(0, height, 0) },
                Components = { new ParticleEmitter(effect) },
            });
        }

        return root;
    });
}
