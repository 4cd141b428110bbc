using Content.Units;
using Game.Units;

namespace Content.Moments;

/// <summary>The hero stands before what he has won, his men in two wings beside him, all faces to the player.</summary>
/// <param name="stage">Its front is along Z.</param>
/// <param name="hero">Where he stands.</param>
internal sealed class GroupPicture(SceneObject stage, Vector3 hero)
{
    /// <summary>Units from him to the nearest, between two, and from row to row.</summary>
    private const float Room = 2, Gap = 1.9f, Depth = 2.2f;

    private const int Rows = 6, Columns = 5;

    /// <summary>Units up or down to where somebody would stand apart.</summary>
    private const float Ledge = 2.6f;

    /// <summary>
    /// By how much a place is worse: for each unit before the hero, compared with one to his side, and where something hides
    /// whoever stands there.
    /// </summary>
    private const float BeforeHim = 2.5f, Hidden = 100;

    /// <summary>Of a gap, by which every other row is nearer to the hero: they look out between those behind.</summary>
    private const float Shift = 0.35f;

    /// <summary>Above the ground, and how far the player's look falls on each unit.</summary>
    private const float Chin = 0.9f, Slope = 0.36f;

    /// <summary>From the middle of somebody to his elbow.</summary>
    private const float Elbow = 0.4f;

    private readonly WalkableGround _ground = stage.Stage.Loop.Module<WalkableGround>();

    /// <param name="people">The hero is the first.</param>
    public void Pose(IReadOnlyList<SceneObject> people)
    {
        var units = people.Select(static body => body.GetInParents<CharacterView>()?.Object ?? body).ToList();
        var isAlone = units.Count == 1;
        foreach (var bearer in stage.Stage.FindAll<StandardBearer>())
        {
            // Our colours fly already, and they would stand behind the others.
            (bearer.Enabled, bearer.Object.Active) = (false, isAlone);
            if (isAlone)
                units.Add(bearer.Object);
        }

        foreach (var (unit, place) in units.Zip(FindPlaces(units)))
        {
            unit.Transform.Position = place with { Y = _ground.HeightAt(place) };
            unit.Transform.Rotation = stage.Transform.Rotation;
            if (unit.Get<CharacterView>() is not { IsMainPlayer: false } soldier)
                continue;
            var post = new SceneObject("Post") { Transform = { LocalPosition = unit.Transform.Position } };
            stage.Scene!.Add(post);
            soldier.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, post.Transform);
            soldier.Agent?.ResetPath();
        }
    }

    /// <summary>The hero's own, and then the others from the best to the worst.</summary>
    private List<Vector3> FindPlaces(List<SceneObject> units)
    {
        var things = stage.Scene!.Roots.Where(thing => thing.Active && !units.Contains(thing))
            .SelectMany(static thing => thing.GetAllInChildren<MeshRenderer>()).ToList();
        var middle = stage.Transform.InverseTransformPoint(hero);
        return [.. Wings().Select(place => middle + place).Where(IsBesideHim)
            .OrderBy(place => MathF.Abs(place.X) + BeforeHim * place.Z
                + (things.Exists(thing => Hides(thing, place)) ? Hidden : 0))
            .Prepend(middle).Select(stage.Transform.TransformPoint)];
    }

    private bool IsBesideHim(Vector3 place)
    {
        var point = stage.Transform.TransformPoint(place);
        return _ground.IsOnGround(point) && MathF.Abs(_ground.HeightAt(point) - hero.Y) < Ledge;
    }

    /// <summary>Each row before the other, and everybody in it before a gap.</summary>
    private static IEnumerable<Vector3> Wings() =>
        from row in Enumerable.Range(0, Rows)
        from column in Enumerable.Range(0, Columns)
        from side in new[] { 1, -1 }
        select new Vector3(side * (Room + (column - Shift * (row % 2)) * Gap), 0, row * Depth);

    private bool Hides(MeshRenderer thing, Vector3 place)
    {
        var (bounds, size) = (thing.Mesh.Bounds, thing.Transform.LocalScale);
        var way = stage.Transform.InverseTransformPoint(thing.Transform.Position) - place;
        return way.Z > 0 && bounds.Max.Y * size.Y + way.Y > Chin + Slope * way.Z
            && bounds.Size.X < 2 * Room && MathF.Abs(way.X) < Elbow + bounds.Size.X * size.X / 2;
    }
}
