using Content.Islands;
using Content.Models;
using Content.Theme;
using Game.UiViews;
using static Engine.Modelling.Shapes;

namespace Content.Screens;

/// <summary>Textures for the map: the islands, and on them the castles as they look in the levels.</summary>
internal static class MapPictures
{
    /// <summary>Width and height of the textures, in pixels.</summary>
    private const int TextureSize = 768;

    /// <summary>Maximum width of a castle on the map, in world units.</summary>
    private const float MaxWidth = 10.2f;

    /// <summary>Maximum height of a castle on the map, in world units.</summary>
    private const float MaxHeight = 8;

    /// <summary>Height of the grass, in world units.</summary>
    private const float GrassY = 0.85f;

    /// <summary>Height of the base of objects, which are slightly sunk into the grass.</summary>
    private const float BaseY = 0.75f;

    /// <summary>
    /// Visible area in world units. It is the same for all textures, so that they can be placed on top of each other.
    /// </summary>
    private static readonly Vector2 Frame = new(15, 5);

    /// <summary>Trees at the left and behind the castle, so that their shadows fall on the land.</summary>
    private static readonly (float X, float Z, float Size)[] Woods =
    [
        (-4.5f, 0.9f, 0.95f), (-4.2f, -1.1f, 1.15f), (-3, -3.1f, 1), (-0.6f, -4.2f, 1.1f), (1.6f, -4, 0.85f),
        (3.5f, -2.7f, 1),
    ];

    private static readonly (float X, float Z, float Size)[] Bushes =
        [(-3.6f, 2.6f, 0.8f), (-2.4f, 3.7f, 0.6f), (3.7f, 2.1f, 0.75f), (3, 3.3f, 0.55f)];

    public static ModelPicture Flag =>
        field ??= new ModelPicture(static () => Pictures.Put(PersonScenes.CapturedFlag), 128, 128) { Yaw = 0, Pitch = 10 };

    public static void AddTo(Assets assets)
    {
        foreach (var island in Island.All())
        {
            Add(island.Picture, () => CreateCastle(island.FromAfar, island.FromAfar));
            Add(island.Picture + MapBuilder.CapturedSuffix,
                () => CreateCastle([.. island.FromAfar.Select(MakeCaptured)], island.FromAfar));
            if (island.MapGround is (var grass, var sand))
            {
                Add($"{island.Picture}Land",
                    () => CreateGround(island.Picture, grass, sand, plant => DressForSeason(plant, island), Trees.Pine));
            }
        }

        Add("Meadow", static () => CreateGround("Meadow", Palette.Grass, Palette.Sand, static plant => plant, Trees.Pine));
        Add("Marsh", static () =>
            CreateGround("Marsh", Color.Hex("#93BE62"), Color.Hex("#E2CB95"), static plant => plant, Trees.Oak));

        void Add(string name, Func<SceneObject> subject) => assets.Add<Picture>(MapBuilder.PathMapComponents + name,
            () => new ModelPicture(subject, TextureSize, TextureSize) { Yaw = 20, Pitch = 26, Frame = Frame, Fill = 1 });
    }

    /// <summary>The model of an island with its castle, as the hero sees it from his ship.</summary>
    public static SceneObject IslandModel(Island island)
    {
        var (grass, sand) = island.MapGround ?? (Palette.Grass, Palette.Sand);
        var land = CreateGround($"{island.Picture} ahead", grass, sand, plant => DressForSeason(plant, island), Trees.Pine);
        land.Children.Add(CreateCastle(island.FromAfar, island.FromAfar));
        return land.Put(0, 0, 0, size: 2.2f);
    }

    private static Mesh DressForSeason(Mesh plant, Island island) => island.Season?.Dress(plant) ?? plant;

    /// <param name="allParts">The parts that determine the scale. A castle keeps its size when parts are removed.</param>
    private static SceneObject CreateCastle(IReadOnlyList<Mesh> parts, IReadOnlyList<Mesh> allParts)
    {
        var bounds = allParts.Select(static part => part.Bounds).ToArray();
        var size = new Vector3(bounds.Max(static part => part.Size.X), bounds.Max(static part => part.Max.Y),
            bounds.Max(static part => part.Size.Z));
        var scale = MathF.Min(MaxWidth / MathF.Max(size.X, size.Z), MaxHeight / size.Y);
        var groundHeight = (GrassY - BaseY) / scale;
        return new SceneObject("Keep")
        {
            Children = { parts.Select(part => Pictures.Put(CutBelowGround(part, groundHeight), 0, BaseY, -0.4f, size: scale)) },
        };
    }

    /// <summary>
    /// Removes the part of a model that is below the ground or the water. Model and ground are separate textures, so the
    /// ground can't hide it.
    /// </summary>
    public static Mesh CutBelowGround(Mesh model, float groundHeight)
    {
        var vertices = Array.ConvertAll(model.Vertices, vertex =>
        {
            var height = MathF.Max(vertex.Position.Y, groundHeight);
            return vertex with { Position = vertex.Position with { Y = height } };
        });
        return new Mesh(model.Name, vertices, model.Indices);
    }

    /// <summary>Returns a part of a castle as it looks after the player has captured it.</summary>
    private static Mesh MakeCaptured(Mesh castle) => OpenGate(castle).Painted(Recolor);

    /// <summary>Removes the bars and the skull from the entrance.</summary>
    private static Mesh OpenGate(Mesh castle) =>
        MeshPieces.Take(MeshPieces.Take(castle, ModelPieces.Gate).Others, ModelPieces.Skull).Others;

    /// <summary>Returns the colour after the castle was captured: blue roofs and bright walls.</summary>
    private static Color Recolor(Color color, Vector3 normal)
    {
        var max = MathF.Max(color.R, MathF.Max(color.G, color.B));
        var min = MathF.Min(color.R, MathF.Min(color.G, color.B));
        var isRedRoof = color.R > 1.5f * color.G && color.R > 1.3f * color.B;
        if (isRedRoof)
            return Palette.Blue.Shade(0.45f + 0.65f * max);

        // Dark stone is almost grey, with a hint of violet.
        var isDarkStone = color.B > color.G && max < 0.62f && max - min < 0.2f;
        return isDarkStone ? Palette.Plaster.Shade(0.5f + 0.8f * max) : color;
    }

    private static SceneObject CreateGround(string name, Color grass, Color sand, Func<Mesh, Mesh> dress, StagedModel trees)
    {
        var land = new SceneObject(name)
        {
            Children = { Pictures.Put(CreateLandMesh(name, grass, sand)), Pictures.Put(Shallows) },
        };

        // The rotation depends on the position, so that the plants look different.
        foreach (var (x, z, size) in Woods)
            land.Children.Add(Pictures.Put(dress(trees[0]), x, BaseY, z, x * 40, size));
        foreach (var (x, z, size) in Bushes)
            land.Children.Add(Pictures.Put(dress(Nature.Bush), x, BaseY, z, x * 70, size));
        return land;
    }

    private static Mesh CreateLandMesh(string name, Color grass, Color sand) => new Shape
    {
        Lathe(44, (5.95f, 0.05f), (5.55f, 0.34f), (0, 0.35f)).Paint(sand.Shade(0.94f), sand),
        Lathe(44, (5.15f, 0.3f), (4.95f, 0.78f), (4.7f, GrassY - 0.01f), (0, GrassY)).Paint(grass.Shade(0.84f), grass),
        Lathe(20, (1, 0), (0, 0.02f)).Scale(0.85f, 1, 2.3f).At(0.1f, GrassY, 2.6f).Paint(Color.Lerp(grass, sand, 0.9f)),
        Icosphere(0.62f).Jitter(0.12f, 2).At(5.1f, 0.4f, 1.5f).Paint(Palette.Rock, Palette.Stone),
        Icosphere(0.4f).Jitter(0.08f, 3).At(4.9f, 0.35f, 2.5f).Paint(Palette.Rock, Palette.Stone),
        Icosphere(0.5f).Jitter(0.1f, 4).At(-5, 0.35f, 2.3f).Paint(Palette.Rock, Palette.Stone),
    }.Warp(ShapeCoastline).ToMesh($"Map land {name}", Finish.Bright);

    /// <summary>
    /// The shallow water around an island. It is a separate mesh, since the land would cast a dark shadow on it otherwise.
    /// </summary>
    private static Mesh Shallows => field ??= new Shape
    {
        Lathe(44, (6.95f, 0), (0, 0.01f)).Paint(Color.Hex("#8FF0E6")),
        Lathe(44, (6.3f, 0.03f), (0, 0.04f)).Paint(Color.Hex("#F4FFFF")),
    }.Warp(ShapeCoastline).ToMesh("Map shallows", Finish.Bright);

    private static Vector3 ShapeCoastline(Vector3 point)
    {
        var angle = MathF.Atan2(point.Z, point.X);
        var factor = 1 + 0.05f * MathF.Sin(3 * angle + 0.6f) + 0.03f * MathF.Sin(5 * angle + 2);
        return new Vector3(point.X * factor, point.Y, point.Z * factor);
    }
}
