using Content.Units;
using Game.Units;

namespace Content.Moments;

/// <summary>
/// Arranges the squad for the camera: the hero in the middle and the others in two wings beside him, all facing the
/// player.
/// </summary>
/// <param name="backdrop">The object in front of which the squad stands. Its front faces Z.</param>
/// <param name="heroPosition">The position of the hero.</param>
internal sealed class SquadLineup(SceneObject backdrop, Vector3 heroPosition)
{
    /// <summary>Distance from the hero to the nearest unit, in world units.</summary>
    private const float HeroSpacing = 2;

    /// <summary>Distance between two units, in world units.</summary>
    private const float UnitSpacing = 1.9f;

    /// <summary>Distance between two rows, in world units.</summary>
    private const float RowSpacing = 2.2f;

    private const int Rows = 6;
    private const int Columns = 5;

    /// <summary>
    /// Maximum distance by which a position is moved to reach the ground, in world units. Without this, there would be no
    /// positions near a hero who stands on a narrow bridge.
    /// </summary>
    private const float MaxShift = 0.9f;

    /// <summary>Minimum distance between two units after that, in world units.</summary>
    private const float MinSpacing = 1.1f;

    /// <summary>Maximum height difference to the hero, in world units.</summary>
    private const float MaxHeightDifference = 2.6f;

    /// <summary>Penalty of a position for each world unit in front of the hero. To the side it is 1.</summary>
    private const float FrontPenalty = 2.5f;

    /// <summary>Penalty of a position at which something would hide the unit.</summary>
    private const float HiddenPenalty = 100;

    /// <summary>
    /// Fraction of the spacing by which every other row is closer to the hero, so that units don't hide those behind
    /// them.
    /// </summary>
    private const float RowShift = 0.35f;

    /// <summary>Height of a chin above the ground, in world units.</summary>
    private const float ChinHeight = 0.9f;

    /// <summary>How far the line of sight descends for each world unit.</summary>
    private const float SightSlope = 0.36f;

    private const float HalfUnitWidth = 0.4f;

    private readonly WalkableGround _ground = backdrop.Stage.Loop.Module<WalkableGround>();

    /// <param name="people">Starts with the hero.</param>
    public void Pose(IReadOnlyList<SceneObject> people)
    {
        var units = people.Select(static body => body.GetInParents<CharacterView>()?.Object ?? body).ToList();
        var isAlone = units.Count == 1;
        foreach (var bearer in backdrop.Stage.FindAll<StandardBearer>())
        {
            // Standard bearers are only needed if the hero is alone. Otherwise they would be hidden behind the others.
            bearer.Enabled = false;
            bearer.Object.Active = isAlone;
            if (isAlone)
                units.Add(bearer.Object);
        }

        foreach (var (unit, position) in units.Zip(FindPositions(units)))
        {
            unit.Transform.Position = position with { Y = _ground.HeightAt(position) };
            unit.Transform.Rotation = backdrop.Transform.Rotation;
            if (unit.Get<CharacterView>() is not { IsMainPlayer: false } soldier)
                continue;

            var post = new SceneObject("Post") { Transform = { LocalPosition = unit.Transform.Position } };
            backdrop.Scene!.Add(post);
            soldier.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, post.Transform);
            soldier.Agent?.ResetPath();
        }
    }

    /// <summary>Returns the position of the hero, followed by the others from best to worst.</summary>
    private List<Vector3> FindPositions(List<SceneObject> units)
    {
        var obstacles = backdrop.Scene!.Roots.Where(obstacle => obstacle.Active && !units.Contains(obstacle))
            .SelectMany(static obstacle => obstacle.GetAllInChildren<MeshRenderer>()).ToList();
        var middle = backdrop.Transform.InverseTransformPoint(heroPosition);
        var candidates = WingPositions().Select(offset => FindGround(middle + offset)).OfType<Vector3>()
            .OrderBy(position => PenaltyOf(backdrop.Transform.InverseTransformPoint(position)));

        List<Vector3> positions = [heroPosition];
        foreach (var candidate in candidates)
        {
            if (!positions.Exists(other => CharactersHelper.FlatDistance(other, candidate) < MinSpacing))
                positions.Add(candidate);
        }

        return positions;

        float PenaltyOf(Vector3 localPosition)
        {
            var isHidden = obstacles.Exists(obstacle => Hides(obstacle, localPosition));
            return MathF.Abs(localPosition.X) + FrontPenalty * localPosition.Z + (isHidden ? HiddenPenalty : 0);
        }
    }

    private Vector3? FindGround(Vector3 position)
    {
        var point = backdrop.Transform.TransformPoint(position);
        if (!_ground.IsOnGround(point) && !_ground.TryFindNearest(point, MaxShift, WalkableGround.AllAreas, out point))
            return null;

        var heightDifference = MathF.Abs(_ground.HeightAt(point) - heroPosition.Y);
        return heightDifference < MaxHeightDifference ? point : null;
    }

    /// <summary>Returns the possible positions relative to the hero, in staggered rows.</summary>
    private static IEnumerable<Vector3> WingPositions() =>
        from row in Enumerable.Range(0, Rows)
        from column in Enumerable.Range(0, Columns)
        from side in new[] { 1, -1 }
        select new Vector3(side * (HeroSpacing + (column - RowShift * (row % 2)) * UnitSpacing), 0, row * RowSpacing);

    private bool Hides(MeshRenderer obstacle, Vector3 position)
    {
        var bounds = obstacle.Mesh.Bounds;
        var size = obstacle.Transform.LocalScale;
        var offset = backdrop.Transform.InverseTransformPoint(obstacle.Transform.Position) - position;
        var isInLineOfSight = offset.Z > 0 && bounds.Max.Y * size.Y + offset.Y > ChinHeight + SightSlope * offset.Z;
        var isInFrontOfUnit = MathF.Abs(offset.X) < HalfUnitWidth + bounds.Size.X * size.X / 2;
        return isInLineOfSight && isInFrontOfUnit && bounds.Size.X < 2 * HeroSpacing;
    }
}
