using Engine.Drawing;

namespace Engine.Landscapes;

/// <summary>
/// Colours the ground. Each kind has its own colour, which varies slightly at random, with hard edges in between.
/// </summary>
internal sealed class GroundColors(Landscape land, GroundLines lines, LandscapeStyle style)
{
    /// <param name="side">A point on the wanted side, if the first one is on a hard edge.</param>
    public Color At(Vector2 point, Vector2? side = null) => Lit(Unlit(point, side ?? point), point);

    /// <summary>Applies the painted lights to a colour.</summary>
    public Color Lit(Color color, Vector2 point)
    {
        foreach (var light in style.Lights)
        {
            var nearness = 1 - Vector2.Distance(point, light.Position) / light.Radius;
            if (nearness > 0)
                color = Color.Lerp(color, color * light.Color, Blend.Smooth(0, 1, nearness) * light.Strength);
        }

        return color;
    }

    /// <summary>The colour without the painted lights.</summary>
    public Color Unlit(Vector2 point, Vector2 side)
    {
        var shore = lines.Shore.At(point.X, point.Y);
        if (shore < 0)
            return Color.Lerp(style.Sand.Shade(0.9f), style.SeaBed, Blend.Smooth(0.2f, 4.5f, -shore));

        var sand = Color.Lerp(style.Sand.Shade(0.86f), style.Sand, Blend.Smooth(0.1f, 1.1f, shore))
            .Shade(1 + 0.03f * Noise.At(point, 2.9f, style.Seed + 8));

        var insideGrass = lines.Grass.At(point.X, point.Y);
        var insidePath = lines.Paths.At(point.X, point.Y);
        var edgeDistance = MathF.Min(MathF.Abs(insideGrass), MathF.Abs(insidePath));
        var insideDarkGrass = lines.DarkGrass.At(point.X, point.Y);

        var lawn = style.QuietGrass is { } quiet
            ? Color.Lerp(style.Grass, quiet, Blend.Smooth(0.4f, 5.5f, -insidePath))
            : style.Grass;
        var grass = Color.Lerp(lawn, style.DarkGrass, Blend.Smooth(-0.6f, 0.9f, insideDarkGrass))
            .Shade(1 + 0.05f * Noise.At(point, 3.3f, style.Seed + 7))
            .Shade(style.EdgeShade + (1 - style.EdgeShade) * Blend.Smooth(0.05f, 0.6f, edgeDistance));
        var color = lines.Grass.At(side.X, side.Y) > 0 ? grass : sand;

        // Paths are brightest in the middle, where most people walk.
        var path = style.Path.Shade(0.86f + 0.17f * Blend.Smooth(0, 0.9f, insidePath))
            .Shade(1 + 0.03f * Noise.At(point, 2.1f, style.Seed + 9));
        if (lines.Paths.At(side.X, side.Y) > 0)
            color = path;

        // The slope of a terrace isn't painted as rock, since its wall hides it.
        if (style.Terrace is null || MathF.Abs(land.DistanceInsideTerrace(point)) > 1.2f)
            color = Color.Lerp(color, style.Rock, Blend.Smooth(0.75f, 1.3f, land.SteepnessAt(point)));
        return Color.Lerp(color, style.Rock, Blend.Smooth(-0.9f, -0.2f, lines.Cliffs.At(point.X, point.Y)));
    }
}
