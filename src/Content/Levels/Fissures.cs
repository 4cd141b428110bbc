using Content.Models;

namespace Content.Levels;

/// <summary>Cracks in the ground that glow from below.</summary>
internal static class Fissures
{
    /// <summary>
    /// The layers of a crack: a dark edge, a glow and a bright centre, each a little higher than the last.
    /// </summary>
    private static readonly (float WidthFactor, float Lift, Color Color)[] Layers =
        [(1.6f, 0.04f, Color.Hex("#5A2036")), (1, 0.055f, Color.Hex("#F4561E")), (0.45f, 0.07f, Color.Hex("#FFD25C"))];

    /// <summary>Adds a crack that starts at a lava stream and has two branches.</summary>
    public static void AddFissure(this LevelBuilder level, Vector2 from, Vector2 to)
    {
        const float width = 0.2f;
        var fissure = new Shape();
        AddCrack(fissure, level.Land, from, to, width);
        var direction = to - from;

        // Each branch begins at a fraction of the length, and turns by an angle in radians.
        foreach (var (fraction, turn) in (ReadOnlySpan<(float, float)>)[(0.3f, 0.8f), (0.55f, -0.9f)])
        {
            var fork = from + direction * fraction;
            var forkDirection = Vector2.Transform(direction, Matrix3x2.CreateRotation(turn));
            AddCrack(fissure, level.Land, fork, fork + forkDirection * 0.3f, width * (1 - fraction));
        }

        var mesh = fissure.ToMesh("Fissure", Finish.Bright);
        level.Scene.Add(new SceneObject("Fissure")
        {
            Components = { new MeshRenderer(mesh) { Material = Surfaces.Glowing, CastsShadow = false } },
        });
    }

    /// <summary>Adds a zigzag line that narrows to a point.</summary>
    private static void AddCrack(Shape fissure, Landscape land, Vector2 from, Vector2 to, float width)
    {
        var count = Math.Max(3, (int)(Vector2.Distance(from, to) / 0.55f));
        var direction = Vector2.Normalize(to - from);
        var across = new Vector2(direction.Y, -direction.X);
        foreach (var (widthFactor, lift, color) in Layers)
        {
            var strip = new Shape();
            for (var i = 0; i <= count; i++)
            {
                // The line bends to both sides in turn, by random distances.
                var side = i % 2 == 0 ? 0.16f : -0.16f;
                var offset = i == 0 ? 0 : side * (0.5f + SeededRandom.At(i, count, 0, 4));
                var middle = Vector2.Lerp(from, to, i / (float)count) + across * offset;
                var narrowing = 1 - i / (float)count;
                foreach (var edge in (ReadOnlySpan<float>)[-1, 1])
                {
                    var position = middle + across * (edge * widthFactor * width * narrowing);
                    strip.AddPoint(new Vector3(position.X, land.GroundHeightAt(position.X, position.Y) + lift, position.Y));
                }
            }

            for (var i = 0; i < count; i++)
                strip.AddQuad(i * 2 + 2, i * 2 + 3, i * 2 + 1, i * 2, crease: 80);

            fissure.Add(strip.Paint(color));
        }
    }
}
