using Content.Levels;

namespace Content.Tests.Play;

/// <summary>Moves the hero without walking, for tests that check the view.</summary>
public static class Placing
{
    /// <param name="units">Distance behind the object as the camera sees it, in world units.</param>
    public static void PutBehind(this HomePlayer player, SceneObject thing, float units, float seconds = 1)
    {
        var origin = thing.Transform.Position;
        var cameraRotation = Rotations.Euler(0, HomeIsland.HeadingAt(origin), 0);
        var position = origin + Vector3.Transform(new Vector3(0, 0, units), cameraRotation);
        player.Put(new Vector2(position.X, position.Z), seconds);
    }

    /// <summary>Whether a visible model is between the camera and a position.</summary>
    public static bool IsHiddenBy(this HomePlayer player, MeshRenderer part, Vector3 position)
    {
        var eye = player.View.Position;
        var lineOfSight = position - eye;
        var distance = lineOfSight.Length();
        return part.IsMostlyVisible && part.DistanceFrom(eye, Vector3.Normalize(lineOfSight), distance) < distance;
    }

    /// <param name="position">The x and z coordinates.</param>
    public static void Put(this HomePlayer player, Vector2 position, float seconds = 1)
    {
        player.RunInFrame(() => player.Hero.Transform.Position = new Vector3(position.X, 0, position.Y));
        player.Play(seconds);
    }
}
