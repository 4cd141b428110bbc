using Content.Models.Wilds;

namespace Content.Levels;

/// <summary>Gulls that circle over the sea.</summary>
internal static class Gulls
{
    /// <summary>Radius of a gull's circle off the coast of an island, in world units.</summary>
    private const float Radius = 2.6f;

    private const float HalfSpan = 1.4f;

    /// <param name="start">Where the gull starts on its circle, in degrees clockwise from north.</param>
    public static void Add(Scene scene, Vector3 middle, float radius, float start) => scene.Add(new SceneObject("Gull")
    {
        Transform = { LocalScale = new Vector3(0.9f) },
        Components =
        {
            new MeshRenderer(Beasts.Gull(flies: true)) { IsDynamic = true },
            new Circling(middle, radius, start),
            new HiddenInFrontOfHero(),
        },
    });

    /// <summary>
    /// Adds a gull that circles as close to a position as possible without touching anything. All other objects have to be
    /// in the scene already.
    /// </summary>
    public static void AddOffCoast(LevelBuilder level, Vector3 position)
    {
        var renderers = level.Scene.Roots.SelectMany(static root => root.GetAllInChildren<MeshRenderer>());
        var obstacles = renderers.Select(static renderer =>
        {
            var bounds = renderer.Mesh.Bounds;
            var transform = renderer.Transform;
            var halfSize = bounds.Size * transform.WorldScale / 2;
            var radius = MathF.Max(halfSize.X, halfSize.Z);
            return (Middle: transform.TransformPoint(bounds.Center), Radius: radius, HalfHeight: halfSize.Y);
        }).ToList();

        // The gull is moved towards the south, where the player lands.
        var step = new Vector3(position.X < 0 ? -0.5f : 0.5f, 0, -0.5f);
        while (IsNearBeach() || obstacles.Any(IsTooClose))
            position += step;

        Add(level.Scene, position, Radius, start: position.X * 50);

        // People fight on the beach, so the side of the circle that faces the island has to be over the sea. The step is half
        // a unit long on each axis.
        bool IsNearBeach() =>
            !level.IsInSea(new Vector2(position.X, position.Z) - 2 * Radius * new Vector2(step.X, step.Z));

        bool IsTooClose((Vector3 Middle, float Radius, float HalfHeight) obstacle)
        {
            var isHighEnough = obstacle.Middle.Y + obstacle.HalfHeight > position.Y - 1;
            var offset = new Vector2(obstacle.Middle.X - position.X, obstacle.Middle.Z - position.Z);
            return isHighEnough && offset.Length() < obstacle.Radius + Radius + HalfSpan;
        }
    }
}
