using Content.Levels;
using Content.Places;
using Game.Buildings;

namespace Content.Buildings;

/// <summary>The objects that a worker harvests around his hut. Their number grows with the level of the hut.</summary>
/// <param name="kind">Name of the harvestable object.</param>
/// <param name="positions">Positions relative to the hut.</param>
internal sealed class HarvestArea(string kind, params Vector2[] positions)
{
    /// <summary>Number of objects at the first level.</summary>
    private const int InitialCount = 3;

    private static readonly Vector2[] BesideTheHut = [new(-4.2f, 1.6f), new(-4.6f, -1.4f), new(-6.2f, 0.6f)];

    /// <summary>The pines of a lumber hut. None of them is between the seller at the stall and the money.</summary>
    public static readonly HarvestArea Pines = new("Pine",
        new(-4.6f, -1.4f), new(-5.5f, -3.6f), new(-3.6f, -4.6f), new(-8.2f, -1.3f), new(-3.4f, -7.8f), new(-4.8f, -7.2f),
        new(-4.8f, -8.9f));

    public static readonly HarvestArea Rocks = new("Rock",
        new(-4.2f, 1.8f), new(-4.6f, -0.9f), new(-4, -3.4f), new(5.2f, -1), new(6.2f, 0.4f), new(4.3f, 1.6f),
        new(-2.2f, 3.4f));

    public static readonly HarvestArea Flock = new("Sheep",
        [.. BesideTheHut, new(-6.2f, -2.4f), new(4.3f, 2.4f), new(-2, 4.4f)]);

    /// <summary>
    /// The sheep of a weaving mill. Only a large mill has them, since players first learn to bring the wool themselves.
    /// </summary>
    public static readonly HarvestArea WeaversFlock =
        new("Sheep", new(-5.4f, 1.2f), new(-7.1f, 2.2f), new(-5.2f, 3.4f)) { FirstLevel = 3 };

    /// <summary>The shoals of fish: beyond the surf, but within range of the hero's fishing rod.</summary>
    public static readonly HarvestArea Shoals = new("Shoal",
        new(5.8f, -14.7f), new(4.1f, -16.2f), new(4.3f, -19.2f), new(8.3f, -18.1f), new(6.7f, -19.7f));

    /// <summary>Level of the building at which the objects appear. By default, they are there before the building.</summary>
    private int FirstLevel { get; init; }

    /// <summary>Each level after this one adds an object.</summary>
    private int FirstGrowingLevel => Math.Max(1, FirstLevel);

    /// <param name="hutPosition">Position of the hut on the home island.</param>
    public SceneObject Plant(Assets assets, Vector2 hutPosition)
    {
        var templates = positions.Select((position, number) => new Template($"{kind} {number}", () => new SceneObject
        {
            Transform = { LocalPosition = PositionAt(hutPosition + position) - HomeIsland.Landscape.OnGround(hutPosition) },
            Children = { new Harvestables(assets).Make(kind, number).Object },
        })).ToArray();
        var levelWithAll = FirstGrowingLevel + positions.Length - InitialCount;
        var root = new SceneObject("Grove");
        root.Add(new LevelView
        {
            InstantiateTemplatesRoots = root.Transform,
            Levels =
            [
                .. Enumerable.Range(0, levelWithAll + 1)
                    .Select(level => new LevelViewVo { InstantiateTemplates = templates[..CountAt(level)] }),
            ],
        });
        return root;
    }

    private int CountAt(int level) =>
        level < FirstLevel ? 0 : InitialCount + Math.Max(0, level - FirstGrowingLevel);

    /// <summary>Returns the position on the ground, or on the surface of the sea.</summary>
    private static Vector3 PositionAt(Vector2 position) =>
        Vector3.Max(HomeIsland.Landscape.OnGround(position), new(position.X, 0, position.Y));
}
