using System.Numerics;
using Engine.Drawing;
using Engine.Effects;
using Engine.Scenes;

namespace Content.Effects;

/// <summary>Smoke over the chimneys of a building: somebody is at home.</summary>
public static class Hearth
{
    private static readonly ParticleEffect Curl = new()
    {
        Rate = 3.2f,
        Angle = 12,
        Speed = (0.6f, 0.85f),
        Gravity = -0.12f,
        Life = (2.2f, 3.1f),
        Size = (0.34f, 0.5f),
        Growth = 3,
        Colors = [Color.Hex("#FFFFFF").WithAlpha(0.9f), Color.Hex("#EFEAF6").WithAlpha(0.85f)],
        FadeIn = 0.1f,
        FadeOut = 0.55f,
        Softness = 0.55f,
    };

    /// <summary>An empty object for a building without a chimney.</summary>
    public static SceneObject Of(Mesh building)
    {
        var smoke = new SceneObject("Smoke");
        if (Mouth(building) is { } mouth)
        {
            smoke.Transform.LocalPosition = mouth;
            smoke.Add(new ParticleEmitter(Curl));
        }

        return smoke;
    }

    /// <summary>A chimney ends in a dark square that looks up.</summary>
    private static Vector3? Mouth(Mesh building)
    {
        var (sum, count, far) = (Vector3.Zero, 0, 0f);
        Vector3? first = null;
        var top = building.Bounds.Max.Y;
        foreach (var vertex in building.Vertices)
        {
            var color = vertex.Rgba8;
            if (vertex.Normal.Y < 0.95f || vertex.Position.Y < top * 0.45f || !IsInk(color))
                continue;
            (sum, count, far) = (sum + vertex.Position, count + 1, MathF.Max(far, Vector3.Distance(first ??= vertex.Position, vertex.Position)));
        }

        return count == 4 && far < 0.7f ? sum / count : null;
    }

    private static bool IsInk(uint color)
    {
        var (red, green, blue) = (color & 0xFF, color >> 8 & 0xFF, color >> 16 & 0xFF);
        return red is > 20 and < 52 && green is > 16 and < 46 && blue is > 30 and < 74;
    }
}
