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

    public static Vector3 Find(CollectedResource resource, Vector3 heroPosition, CameraView view, WalkableGround ground)
    {
        var center = resource.Transform.Position;

        // Fish are caught from the shore, where the path to them ends.
        if (resource.ExtraHarvestDistance > 0)
            return center;

        var sideOffset = view.ToViewDirection(heroPosition - center).X < 0 ? -Distance : Distance;
        foreach (var side in Sides)
        {
            var position = center + Vector3.Transform(new Vector3(side.X * sideOffset, 0, side.Y * Distance), view.Heading);
            if (ground.IsOnGround(position, CharactersHelper.GetPathMaskWalkable)
                && ground.HasPath(heroPosition, position, CharactersHelper.GetPathMaskWalkable))
            {
                return position;
            }
        }

        return center;
    }
}
