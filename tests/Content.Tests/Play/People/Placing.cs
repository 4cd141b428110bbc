using Content.Levels;

namespace Content.Tests.Play;

/// <summary>Moves the hero without walking, for tests that check the view.</summary>
public static class Placing
{
    /// <param name="units">Distance behind the object as the camera sees it, in world units.</param>
    public static void PutBehind(this HomePlayer player, SceneObject thing, float units, float seconds = 1)
    {
        var foot = thing.Transform.Position;
        var place = foot + Vector3.Transform(new Vector3(0, 0, units), Rotations.Euler(0, HomeIsland.HeadingAt(foot), 0));
        player.Put(new Vector2(place.X, place.Z), seconds);
    }

    public static void Put(this HomePlayer player, Vector2 place, float seconds = 1)
    {
        player.RunInFrame(() => player.Hero.Transform.Position = new Vector3(place.X, 0, place.Y));
        player.Play(seconds);
    }
}
