using Game.Harvest;

namespace Game.Units;

/// <summary>Where the player sees the hero while he harvests: beside a thing or before it, since a rock would hide him.</summary>
public static class PlaceAtWork
{
    /// <summary>From the middle of a tree to him who fells it.</summary>
    private const float Distance = 1.3f;

    /// <summary>The best first. X leads to the side from which the hero comes, Y away from the player.</summary>
    private static readonly Vector2[] Sides = [new(1, 0), new(0.8f, -0.6f), new(-1, 0), new(-0.8f, -0.6f), new(0, -1)];

    public static Vector3 Find(CollectedResource thing, Vector3 hero, CameraView view, WalkableGround ground)
    {
        var foot = thing.Transform.Position;
        if (thing.FurtherReach > 0)
            return foot;
        var aside = view.Seen(hero - foot).X < 0 ? -Distance : Distance;
        foreach (var side in Sides)
        {
            var place = foot + Vector3.Transform(new Vector3(side.X * aside, 0, side.Y * Distance), view.Heading);
            if (ground.IsOnGround(place, CharactersHelper.GetPathMaskWalkable)
                && ground.HasPath(hero, place, CharactersHelper.GetPathMaskWalkable))
                return place;
        }

        return foot;
    }
}
