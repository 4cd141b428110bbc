using System.Numerics;
using Content.Units;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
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

    /// <summary>Where something hides him, somebody stands only if there is no other place.</summary>
    private const float Last = 100;

    /// <summary>Above the ground, and how far the player's look falls on each unit.</summary>
    private const float Chin = 0.9f, Slope = 0.36f;

    /// <param name="people">The hero is the first.</param>
    public void Pose(IReadOnlyList<SceneObject> people)
    {
        // Our colours fly already, and they would stand behind the others.
        foreach (var bearer in stage.Stage.FindAll<StandardBearer>())
            bearer.Object.Active = false;
        var units = people.Select(static body => body.GetInParents<CharacterView>()?.Object ?? body).ToList();
        var things = stage.Scene!.Roots.Where(thing => thing.Active && !units.Contains(thing))
            .SelectMany(static thing => thing.GetAllInChildren<MeshRenderer>()).ToList();
        var ground = stage.Stage.Loop.Module<WalkableGround>();
        var middle = stage.Transform.InverseTransformPoint(hero);
        var places = Wings().Select(place => middle + place).Where(IsBesideHim)
            .OrderBy(place => MathF.Abs(place.X) + 2.5f * place.Z + (things.Exists(thing => Hides(thing, place)) ? Last : 0))
            .Prepend(middle).Select(stage.Transform.TransformPoint).ToList();
        foreach (var (unit, place) in units.Zip(places))
        {
            unit.Transform.Position = place with { Y = ground.HeightAt(place) };
            unit.Transform.Rotation = stage.Transform.Rotation;
            if (unit.Get<CharacterView>() is not { IsMainPlayer: false } soldier)
                continue;
            var post = new SceneObject("Post") { Transform = { LocalPosition = unit.Transform.Position } };
            stage.Scene.Add(post);
            soldier.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, post.Transform);
            soldier.Agent?.ResetPath();
        }

        bool IsBesideHim(Vector3 place)
        {
            var point = stage.Transform.TransformPoint(place);
            return ground.IsOnGround(point) && MathF.Abs(ground.HeightAt(point) - hero.Y) < Ledge;
        }
    }

    /// <summary>Each row before the other, and everybody in it before a gap.</summary>
    private static IEnumerable<Vector3> Wings() =>
        from row in Enumerable.Range(0, Rows)
        from column in Enumerable.Range(0, Columns)
        from side in new[] { 1, -1 }
        select new Vector3(side * (Room + (column - 0.35f * (row % 2)) * Gap), 0, row * Depth);

    private bool Hides(MeshRenderer thing, Vector3 place)
    {
        var (bounds, size) = (thing.Mesh.Bounds, thing.Transform.LocalScale);
        var way = stage.Transform.InverseTransformPoint(thing.Transform.Position) - place;
        return way.Z > 0 && bounds.Max.Y * size.Y + way.Y > Chin + Slope * way.Z
            && bounds.Size.X < 2 * Room && MathF.Abs(way.X) < 0.4f + bounds.Size.X * size.X / 2;
    }
}
