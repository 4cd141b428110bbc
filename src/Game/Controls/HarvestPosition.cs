using Game.Units;

namespace Game.Controls;

/// <summary>
/// Finds a position where the hero is visible while he harvests: beside the resource or in front of it. Behind a rock he
/// would be hidden.
/// </summary>
public static class HarvestPosition
{
    /// <summary>Distance between the hero and the center of the resource, in world units.</summary>
    private const float Distance = 1.3f;

    /// <summary>
    /// Positions around the resource, the best first. X points to the side from which the hero comes, and Y away from the
    /// camera.
    /// </summary>
    private static readonly Vector2[] Sides = [new(1, 0), new(0.8f, -0.6f), new(-1, 0), new(-0.8f, -0.6f), new(0, -1)];

    public static Vector3 Find(CollectedResource resource, Vector3 hero, CameraView view, WalkableGround ground)
    {
        var foot = resource.Transform.Position;
        if (resource.ExtraHarvestDistance > 0)
            return foot;

        var sideOffset = view.ToViewDirection(hero - foot).X < 0 ? -Distance : Distance;
        foreach (var side in Sides)
        {
            var place = foot + Vector3.Transform(new Vector3(side.X * sideOffset, 0, side.Y * Distance), view.Heading);
            if (ground.IsOnGround(place, CharactersHelper.GetPathMaskWalkable)
                && ground.HasPath(hero, place, CharactersHelper.GetPathMaskWalkable))
            {
                return place;
            }
        }

        return foot;
    }
}
