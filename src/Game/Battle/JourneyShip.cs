namespace Game.Battle;

/// <summary>The ship that takes the hero and his soldiers to an island.</summary>
public abstract class JourneyShip : SceneComponent
{
    /// <param name="crew">The hero, followed by his companions. Their behaviour has already been stopped.</param>
    /// <returns>Seconds until the clouds may cover the screen.</returns>
    public abstract double CastOff(IReadOnlyList<SceneObject> crew);
}
