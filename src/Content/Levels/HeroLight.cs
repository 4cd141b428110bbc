using Content.Effects;
using Game.World;

namespace Content.Levels;

/// <summary>
/// A circle of warm light on the ground around the hero, so that the player finds him at once in battles, crowds and at
/// dusk.
/// </summary>
internal sealed class HeroLight : SceneComponent
{
    private const float Radius = 2.1f;

    /// <summary>Height of the light above the ground. It stays above paving and slightly uneven ground.</summary>
    private static readonly Vector3 OverGround = new(0, 0.18f, 0);

    public static void AddTo(Scene scene) => scene.Add(new SceneObject("Hero light")
    {
        Components =
        {
            new HeroLight(),
            new Halo(Radius, Radius, Color.Hex("#FFD27A").WithAlpha(0.28f)) { LiesFlat = true },
        },
    });

    protected override void OnLateUpdate()
    {
        var hero = Loop.Module<HeroLocator>().Hero;
        Get<Halo>()!.Enabled = hero is not null;
        if (hero is not null)
            Transform.Position = hero.Transform.Position + OverGround;
    }
}
