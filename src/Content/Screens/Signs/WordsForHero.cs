using Game.Buildings;
using Game.Units;

namespace Content.Screens;

/// <summary>Shows something only while the hero is near. From afar it would be one word among twenty.</summary>
/// <param name="sign">Its star is shown while the player's own level is wanted: then it says all.</param>
/// <param name="padlock">Stands in place of the star otherwise.</param>
/// <param name="caption">Says otherwise which building is wanted.</param>
internal sealed class WordsForHero(CanvasRequiredLevel sign, SceneObject words, SceneObject padlock, SceneObject caption)
    : SceneComponent
{
    private const float Near = 3.4f;

    protected override void OnCreated() => words.Active = false;

    protected override void OnUpdate()
    {
        padlock.Active = caption.Active = !sign.IconLevelStar.Active;
        // What he is at work on would lie behind them.
        words.Active = !sign.IsFarOff && Loop.Module<HeroOnStage>().Hero is { } hero
            && hero.Get<CharacterView>() is not { IsHarvesting: true }
            && Vector3.DistanceSquared(hero.Transform.Position, Object.Parent!.Transform.Position) < Near * Near;
    }
}
