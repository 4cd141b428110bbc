using Game.World;

namespace Content.Islands;

/// <summary>
/// Light on a treasure. It only shines once there is a path for the hero, so that players don't search for one too early.
/// </summary>
internal sealed class TreasureGlow : SceneComponent
{
    protected override void OnUpdate()
    {
        if (!Clock.EveryThirtieths(15))
            return;

        var isOpen = Loop.Module<HeroLocator>().Hero is { } hero
            && Loop.Module<WalkableGround>().HasPath(hero.Transform.Position, Transform.Position);
        foreach (var light in Object.Children)
            light.Active = isOpen;
    }
}
