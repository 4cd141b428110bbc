using Content.Units;
using Game.Units;

namespace Content.Moments;

/// <summary>
/// Arranges the squad for the camera: the hero in the middle and the others in two wings beside him, all facing the
/// player.
/// </summary>
/// <param name="stage">Its front faces Z.</param>
/// <param name="hero">The position of the hero.</param>
internal sealed class SquadLineup(SceneObject stage, Vector3 hero)
{
    /// <summary>World units from the hero to the nearest unit, between two units, and between two rows.</summary>
    private const float HeroSpacing = 2, UnitSpacing = 1.9f, RowSpacing = 2.2f;

    private const int Rows = 6, Columns = 5;

    /// <summary>
    /// Maximum distance by which a place is moved to reach the ground, in world units. Without this, there would be no places
    /// near a hero who stands on a narrow bridge.
    /// </summary>
    private const float MaxShift = 0.9f;

    /// <summary>Minimum distance between two units after that, in world units.</summary>
    private const float MinSpacing = 1.1f;

    /// <summary>Maximum height difference to the hero, in world units.</summary>
    private const float MaxHeightDifference = 2.6f;

    /// <summary>
    /// Penalties for a place: for each world unit in front of the hero (to the side it is 1), and if something would
    /// hide the unit.
    /// </summary>
    private const float FrontPenalty = 2.5f, HiddenPenalty = 100;

    /// <summary>
    /// Fraction of the spacing by which every other row is closer to the hero, so that units don't hide those behind
    /// them.
    /// </summary>
    private const float RowShift = 0.35f;

    /// <summary>
    /// Height of a chin above the ground, and how far the line of sight descends for each world unit.
    /// </summary>
    private const float ChinHeight = 0.9f, SightSlope = 0.36f;

    private const float HalfUnitWidth = 0.4f;

    private readonly WalkableGround _ground = stage.Stage.Loop.Module<WalkableGround>();

    /// <param name="people">Starts with the hero.</param>
    public void Pose(IReadOnlyList<SceneObject> people)
    {
        var units = people.Select(static body => body.GetInParents<CharacterView>()?.Object ?? body).ToList();
        var isAlone = units.Count == 1;
        foreach (var bearer in stage.Stage.FindAll<StandardBearer>())
        {
            // Standard bearers are only needed if the hero is alone. Otherwise they would be hidden behind the others.
            bearer.Enabled = false;
            bearer.Object.Active = isAlone;
            if (isAlone)
                units.Add(bearer.Object);
        }

        foreach (var (unit, position) in units.Zip(FindPlaces(units)))
        {
            unit.Transform.Position = position with { Y = _ground.HeightAt(position) };
            unit.Transform.Rotation = stage.Transform.Rotation;
            if (unit.Get<CharacterView>() is not { IsMainPlayer: false } soldier)
                continue;

            var post = new SceneObject("Post") { Transform = { LocalPosition = unit.Transform.Position } };
            stage.Scene!.Add(post);
            soldier.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, post.Transform);
            soldier.Agent?.ResetPath();
        }
    }

    /// <summary>Returns the position of the hero, followed by the others from best to worst.</summary>
    private List<Vector3> FindPlaces(List<SceneObject> units)
    {
        var obstacles = stage.Scene!.Roots.Where(obstacle => obstacle.Active && !units.Contains(obstacle))
            .SelectMany(static obstacle => obstacle.GetAllInChildren<MeshRenderer>()).ToList();
        var middle = stage.Transform.InverseTransformPoint(hero);
        List<Vector3> places = [hero];
        foreach (var place in WingPlaces().Select(position => FindGround(middle + position)).OfType<Vector3>()
            .OrderBy(place => Penalty(stage.Transform.InverseTransformPoint(place))))
        {
            if (!places.Exists(other => CharactersHelper.FlatDistance(other, place) < MinSpacing))
                places.Add(place);
        }

        return places;

        float Penalty(Vector3 position) => MathF.Abs(position.X) + FrontPenalty * position.Z
            + (obstacles.Exists(obstacle => Hides(obstacle, position)) ? HiddenPenalty : 0);
    }

    private Vector3? FindGround(Vector3 position)
    {
        var point = stage.Transform.TransformPoint(position);
        return (_ground.IsOnGround(point) || _ground.TryNearest(point, MaxShift, WalkableGround.AllAreas, out point))
            && MathF.Abs(_ground.HeightAt(point) - hero.Y) < MaxHeightDifference ? point : null;
    }

    /// <summary>The possible places relative to the hero, in staggered rows.</summary>
    private static IEnumerable<Vector3> WingPlaces() =>
        from row in Enumerable.Range(0, Rows)
        from column in Enumerable.Range(0, Columns)
        from side in new[] { 1, -1 }
        select new Vector3(side * (HeroSpacing + (column - RowShift * (row % 2)) * UnitSpacing), 0, row * RowSpacing);

    private bool Hides(MeshRenderer obstacle, Vector3 position)
    {
        var bounds = obstacle.Mesh.Bounds;
        var size = obstacle.Transform.LocalScale;
        var offset = stage.Transform.InverseTransformPoint(obstacle.Transform.Position) - position;
        return offset.Z > 0 && bounds.Max.Y * size.Y + offset.Y > ChinHeight + SightSlope * offset.Z
            && bounds.Size.X < 2 * HeroSpacing && MathF.Abs(offset.X) < HalfUnitWidth + bounds.Size.X * size.X / 2;
    }
}
