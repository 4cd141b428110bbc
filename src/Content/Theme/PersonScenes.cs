using Content.Models;
using static Engine.Modelling.Shapes;

namespace Content.Theme;

/// <summary>Pictures of people on a hill, which are shown next to a window.</summary>
public static class PersonScenes
{
    private static readonly Dictionary<Vector3, Mesh> Knolls = [];

    /// <summary>The flag next to a captured castle.</summary>
    public static Mesh CapturedFlag =>
        field ??= Parts.Flag(Palette.Blue, 3.4f).Scale(1.5f).ToMesh("Captured flag", Finish.Loose);

    /// <summary>The top of a green hill. Its base is below the visible part.</summary>
    /// <param name="size">1 fits a single person. Flowers keep their size.</param>
    /// <param name="width">Ratio of width to depth.</param>
    public static Mesh Knoll(float size, float width = 1) => Knoll(new Vector3(width, 1, 1) * size);

    /// <inheritdoc cref="Knoll(float, float)"/>
    public static Mesh Knoll(Vector3 scale)
    {
        if (!Knolls.TryGetValue(scale, out var mesh))
        {
            mesh = CreateKnoll(scale);
            Knolls[scale] = mesh;
        }

        return mesh;
    }

    private static Mesh CreateKnoll(Vector3 scale) => new Shape
    {
        Lathe(34, (1.5f, -1.3f), (1.22f, -0.6f), (0.98f, -0.25f), (0.6f, -0.05f), (0, 0.01f)).Smooth(80).Jitter(0.015f, 3)
            .Paint((point, _) => Color.Lerp(Color.Hex("#5E9E48"), Color.Hex("#A5D867"), 1 + point.Y * 1.5f))
            .Scale(scale.X, scale.Y, scale.Z),
        Lathe(20, (0.5f, -0.06f), (0.42f, 0.012f), (0, 0.03f)).Smooth().Jitter(0.02f, 5)
            .Paint(Palette.Path.Shade(0.94f), Palette.Path).Scale(scale.X, scale.Y, scale.Z),
        Plants(scale, [(0.16f, 0.72f), (-0.45f, 0.66f)], static _ => Undergrowth.Daisies().Scale(0.5f)),
        Plants(scale, [(0.78f, 0.35f), (0.92f, 0.1f), (0.7f, 0.5f), (-0.72f, 0.42f), (-0.9f, 0.2f), (-0.8f, 0.05f)],
            static i => Blossoms.Flower(i * 3, 0.3f).Scale(0.62f + i % 3 * 0.08f).Turn(38, 0, 0)),
        Plants(scale, [(0.62f, 0.56f), (-0.95f, -0.05f), (-0.56f, 0.6f), (0.86f, 0.24f), (0.98f, -0.1f)],
            static i => Undergrowth.Tuft().Scale(0.7f).Turn(i * 50)),
        Plants(scale, [(0.46f, 0.6f)], static _ => Undergrowth.Pebbles().Scale(0.8f)),
    }.ToMesh($"Knoll {scale}", Finish.Loose with { Darkening = 0.3f });

    /// <param name="position">Relative to the centre of the hill.</param>
    /// <param name="scale">Scale of the hill.</param>
    /// <returns>The same position at the height of the grass.</returns>
    public static Vector3 OnKnoll(Vector3 position, Vector3 scale)
    {
        var distanceFromTop = new Vector2(position.X / scale.X, position.Z / scale.Z).Length();
        return position with { Y = -0.28f * scale.Y * MathF.Pow(distanceFromTop, 4) };
    }

    /// <summary>A live picture of a person on a hill, at the left of a window.</summary>
    /// <param name="holder">
    /// Holds the person, whose feet are at its origin. It is only active while the picture is visible.
    /// </param>
    /// <param name="size">1 fits a single person.</param>
    public static Image BesideWindow(SceneObject holder, float size = 1)
    {
        // The person is off-centre, to leave space for what he holds.
        var ground = 0.36f * size;
        holder.Transform.LocalPosition = new(-0.14f * size, ground, 0);

        // The second hill covers people in the world who would be visible just behind the first one.
        var stage = new LiveStage(() =>
        [
            Pictures.Put(Knoll(size), y: ground),
            Pictures.Put(Knoll(size), 0.95f * size, ground - 0.1f * size, -0.5f * size, 30),
        ], holder);
        return BesideWindow(new ModelPicture(stage.Furnish, 640, 765)
        {
            IsLive = true,
            Yaw = 14,
            Pitch = 7,
            Frame = new Vector2(1.86f, 2.42f) * size,
        }).And(stage);
    }

    /// <summary>A live picture of a group, as wide as the screen.</summary>
    /// <param name="frame">Size of the visible area, in world units.</param>
    public static Image Wide(LiveStage stage, Vector2 frame)
    {
        const int screenWidth = 1920;
        const int pixelWidth = 1452;
        var picture = new ModelPicture(stage.Furnish, pixelWidth, (int)(pixelWidth * frame.Y / frame.X))
        {
            IsLive = true,
            Yaw = 0,
            Pitch = 8,
            Frame = frame,
        };
        return new Image(picture) { CatchesPointer = false }.Sized(screenWidth, screenWidth * frame.Y / frame.X)
            .At(Side.Bottom).And(stage);
    }

    /// <summary>
    /// An image at the position of the person next to a window. The hill is cut off by the edge of the screen, however wide
    /// the window is.
    /// </summary>
    public static Image BesideWindow(Picture? picture = null) =>
        new Image(picture) { CatchesPointer = false }.Sized(860, 1028).At(Side.BottomLeft);

    private static IEnumerable<Shape> Plants(Vector3 scale, (float X, float Z)[] positions, Func<int, Shape> create) =>
        positions.Select((position, i) => create(i).At(OnKnoll(new Vector3(position.X, 0, position.Z) * scale, scale)));
}
