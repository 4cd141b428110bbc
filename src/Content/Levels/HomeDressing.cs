/*
 * Furnishes the home holm's scene with paving, the terrace wall and its stairs, furniture with its
 * obstacles, and what lies at sea. AddTo takes heights from HomeHolm.Landscape for things ashore
 * and uses height 0 for the rest. TerraceEdge traces the course of the wall and yields one pose
 * per piece; Stand turns a mesh and a pose into a scene object, to which AddTo adds obstacles
 * where they are needed.
 */
using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Navigation;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>What makes the ground of the home holm a home: paving, hedges, beds, and the things that people leave about.</summary>
public static class HomeDressing
{
    /// <summary>
    /// Centre of the rays in TerraceEdge. It has to stay equal to HomeHolm.Castle, or the wall is
    /// traced from a point beside the terrace's middle.
    /// </summary>
    private static readonly Vector2 Castle = new(0, 2);

    private static Mesh[] Paving => field ??= [.. HomePaving.Build(HomeHolm.Landscape)];

    public static void AddTo(Scene scene)
    {
        var land = HomeHolm.Landscape;
        foreach (var mesh in Paving)
            scene.Add(new SceneObject(mesh.Name) { Components = { new MeshRenderer(mesh) { CastsShadow = false } } });
        foreach (var (place, turn, number) in TerraceEdge(land))
        {
            // Half a unit outward from the castle, so that the piece takes its height from the
            // ground outside the terrace: at (0, 10) it is measured at (0, 10.5).
            var foot = place - Vector2.Normalize(Castle - place) * 0.5f;
            scene.Add(Stand(Garden.Wall(number), new Vector3(place.X, land.HeightAt(foot.X, foot.Y), place.Y), turn)).Add(new NavigationObstacle { Size = new Vector2(1.4f, 0.1f) });
        }

        scene.Add(Stand(Garden.Stairs, land.OnGround(new(0, HomePaving.StairsFoot)) - new Vector3(0, 0.03f, 0), 0));
        foreach (var (model, place, turn) in HomeHolm.Furniture)
        {
            var thing = scene.Add(Stand(model, land.OnGround(place), turn));
            var size = model.Bounds.Size;
            // Low things are dark at their foot already.
            if (size.Y < 0.9f || model == Garden.KitchenGarden || model == Garden.Pond)
                thing.Get<MeshRenderer>()!.CastsShadow = false;
            // What spans a way stands on its two ends.
            if (model == Homestead.Bunting || model == Homestead.ShortBunting)
                continue;
            // A model of 4 by 3 blocks 3.3 by 2.3, one of 2 by 0.5 blocks 1.3 by 0.2. Narrower
            // ones get a small circle.
            if (MathF.Max(size.X, size.Z) > 1.6f)
                thing.Add(new NavigationObstacle { Size = new Vector2(MathF.Max(0.2f, size.X - 0.7f), MathF.Max(0.2f, size.Z - 0.7f)) });
            else
                thing.Add(new NavigationObstacle { Radius = 0.3f });
        }

        foreach (var (model, place, turn) in HomeHolm.Afloat)
            scene.Add(Stand(model, new Vector3(place.X, 0, place.Y), turn));
        HomeLife.AddTo(scene);
        foreach (var (model, place, turn) in HomeHolm.Horizon)
            scene.Add(Stand(model, new Vector3(place.X, 0, place.Y), turn));
    }

    /// <summary>Pieces of wall along the edge of the castle's terrace, but for the stairs.</summary>
    private static IEnumerable<(Vector2 Place, float Turn, int Number)> TerraceEdge(Landscape land)
    {
        const float length = 1.72f;
        var line = new List<Vector2>();
        // Starts due south, in the gap for the stairs, and goes round by the west. So the gap lies
        // between the end and the start of the list, and no piece bridges it.
        for (var angle = 180f; angle <= 540; angle += 0.5f)
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            var way = new Vector2(sin, cos);
            var radius = 2.5f;
            while (radius < 13 && land.TerraceLine(Castle + way * radius) > -0.02f)
                radius += 0.05f;
            var point = Castle + way * radius;
            if (MathF.Abs(point.X) > 2.2f || point.Y > 0)
                line.Add(point);
        }

        var (from, number) = (line[0], 0);
        for (var i = 1; i < line.Count; i++)
        {
            // Points closer than a full length are passed over, but the last one ends the wall
            // even if it is nearer.
            var to = line[i];
            if (Vector2.Distance(from, to) < length && i < line.Count - 1)
                continue;
            var way = to - from;
            // The turn follows the course, which keeps the same side outward: 0 for a piece
            // running west, 90 for north, 180 for east.
            yield return ((from + to) / 2, MathF.Atan2(-way.Y, way.X) * 180 / MathF.PI + 180, number++);
            from = to;
        }
    }

    private static SceneObject Stand(Mesh mesh, Vector3 place, float turn) => new(mesh.Name)
    {
        Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, turn, 0) },
        Components = { new MeshRenderer(mesh) },
    };
}
