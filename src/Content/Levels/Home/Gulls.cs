using Content.Models.Wilds;

namespace Content.Levels;

/// <summary>Gulls that circle over the sea.</summary>
internal static class Gulls
{
    /// <summary>Of a circle off an island's coast.</summary>
    private const float Radius = 2.6f;

    private const float HalfSpan = 1.4f;

    public static void Add(Scene scene, Vector3 middle, float radius, float start) => scene.Add(new SceneObject("Gull")
    {
        Transform = { LocalScale = new Vector3(0.9f) },
        Components = { new MeshRenderer(Beasts.Gull(flies: true)) { Roams = true }, new Circling(middle, radius, start),
            new FliesBehindHero() },
    });

    /// <summary>Lets one fly as near to a place as it can without meeting anything. All else has to stand there.</summary>
    public static void AddOffCoast(LevelBuilder level, Vector3 place)
    {
        var things = level.Scene.Roots.SelectMany(static root => root.GetAllInChildren<MeshRenderer>()).Select(static look =>
        {
            var (bounds, transform) = (look.Mesh.Bounds, look.Transform);
            var reach = bounds.Size * transform.WorldScale / 2;
            return (Middle: transform.TransformPoint(bounds.Center), Reach: MathF.Max(reach.X, reach.Z), Height: reach.Y);
        }).ToList();
        // Whoever lands comes from the south.
        var away = new Vector3(place.X < 0 ? -0.5f : 0.5f, 0, -0.5f);
        // Not over the beach either, where people fight.
        while (!level.IsWet(new Vector2(place.X, place.Z) - 2 * Radius * new Vector2(away.X, away.Z)) || things.Any(IsInTheWay))
            place += away;
        Add(level.Scene, place, Radius, place.X * 50);

        bool IsInTheWay((Vector3 Middle, float Reach, float Height) thing) =>
            thing.Middle.Y + thing.Height > place.Y - 1 && new Vector2(thing.Middle.X - place.X, thing.Middle.Z - place.Z)
                .Length() < thing.Reach + Radius + HalfSpan;
    }
}
