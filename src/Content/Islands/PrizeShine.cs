using Game.Units;

namespace Content.Islands;

/// <summary>Shines as soon as a way leads the hero there: nobody shall run up and down the beach for what he can't have yet.</summary>
internal sealed class PrizeShine : SceneComponent
{
    protected override void OnUpdate()
    {
        if (!Clock.EveryThirtieths(15))
            return;
        var isOpen = Loop.Module<HeroOnStage>().Hero is { } hero
            && Loop.Module<WalkableGround>().HasPath(hero.Transform.Position, Transform.Position);
        foreach (var light in Object.Children)
            light.Active = isOpen;
    }
}
