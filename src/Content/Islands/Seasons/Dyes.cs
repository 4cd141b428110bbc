namespace Content.Islands;

/// <summary>Changes of colour for the seasons: snow and ash on surfaces, and leaves of other colours.</summary>
internal static class Dyes
{
    /// <summary>Covers surfaces that face upwards. The layer is thinner on slopes.</summary>
    /// <param name="opacity">Opacity on level surfaces.</param>
    public static ColorChange Cover(string color, float opacity = 0.94f)
    {
        var cover = Color.Hex(color);

        // Dark areas stay darker, so that the shape remains visible.
        return (below, up) =>
        {
            // Crimson stays visible, since players recognise the buildings of the raiders by it.
            var crimson = 0.62f * Blend.Smooth(0.2f, 0.45f, below.R - MathF.Max(below.G, below.B));
            var shadedCover = cover.Shade(0.72f + 0.34f * MathF.Min(0.82f, Luminance(below)));
            return Color.Lerp(below, shadedCover, opacity * (1 - crimson) * Blend.Smooth(0.22f, 0.72f, up));
        };
    }

    /// <summary>Replaces green.</summary>
    public static ColorChange Leaves(string low, string high)
    {
        var dark = Color.Hex(low);
        var bright = Color.Hex(high);
        return (leaf, _) =>
        {
            // Yellowish green counts as green, but wood and gold don't.
            var green = Blend.Smooth(-0.02f, 0.07f, leaf.G - MathF.Max(leaf.R * 0.98f, leaf.B));
            var replacement = Color.Lerp(dark, bright, Blend.Smooth(0.2f, 0.85f, Luminance(leaf)));
            return Color.Lerp(leaf, replacement, green);
        };
    }

    /// <summary>Replaces orange, but not gold and crimson.</summary>
    public static ColorChange Rust(string low, string high)
    {
        var dark = Color.Hex(low);
        var bright = Color.Hex(high);
        return (leaf, _) =>
        {
            var orange = Blend.Smooth(0.1f, 0.22f, leaf.G - leaf.B) * Blend.Smooth(0, 0.15f, leaf.R - leaf.G)
                * Blend.Smooth(0.8f, 0.72f, leaf.G);
            var replacement = Color.Lerp(dark, bright, Blend.Smooth(0.25f, 0.75f, Luminance(leaf)));
            return Color.Lerp(leaf, replacement, orange);
        };
    }

    /// <summary>Tints all colours.</summary>
    public static ColorChange Veil(string color, float strength)
    {
        var veil = Color.Hex(color);
        return (below, _) => Color.Lerp(below, veil.Shade(0.5f + 0.7f * Luminance(below)), strength);
    }

    /// <summary>Applies one dye after another.</summary>
    public static ColorChange Then(this ColorChange first, ColorChange next) => (color, up) => next(first(color, up), up);

    private static float Luminance(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
}
