using Game.Buildings;
using Game.Units;
using Game.World;

namespace Content.Screens;

/// <summary>
/// Shows the text of a sign only while the hero is near. From a distance, the texts of many signs would be confusing.
/// </summary>
/// <param name="sign">Shows a star if the player's own level is too low. Nothing else is needed then.</param>
/// <param name="padlock">Shown instead of the star if a building is required.</param>
/// <param name="caption">Names the required building.</param>
internal sealed class NearbyText(CanvasRequiredLevel sign, SceneObject words, SceneObject padlock, SceneObject caption)
    : SceneComponent
{
    private const float MaxRange = 3.4f;

    protected override void OnCreated() => words.Active = false;

    protected override void OnUpdate()
    {
        var needsBuilding = !sign.IconLevelStar.Active;
        caption.Active = needsBuilding;
        padlock.Active = needsBuilding;

        words.Active = !sign.IsFarOff && Loop.Module<HeroLocator>().Hero is { } hero && ShouldShowTo(hero);
    }

    private bool ShouldShowTo(SceneObject hero)
    {
        // The text would cover the object that the hero is harvesting.
        if (hero.Get<CharacterView>() is { IsHarvesting: true })
            return false;

        var position = Object.Parent!.Transform.Position;
        return Vector3.DistanceSquared(hero.Transform.Position, position) < MaxRange * MaxRange;
    }
}
