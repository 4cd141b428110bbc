namespace Content.Islands;

/// <summary>What lies on things, and what becomes of their leaves.</summary>
internal static class Dyes
{
    /// <summary>It lies where it can lie, and thinner on slopes.</summary>
    /// <param name="most">How much of the colour below it hides.</param>
    public static Dye Cover(string color, float most = 0.94f)
    {
        var lies = Color.Hex(color);
        // The dark of creases and feet stays.
        return (below, up) =>
        {
            // Crimson is how one knows the raiders: they sweep their roofs.
            var swept = 0.62f * Blend.Smooth(0.2f, 0.45f, below.R - MathF.Max(below.G, below.B));
            return Color.Lerp(below, lies.Shade(0.72f + 0.34f * MathF.Min(0.82f, Light(below))),
                most * (1 - swept) * Blend.Smooth(0.22f, 0.72f, up));
        };
    }

    /// <summary>All that is green turns.</summary>
    public static Dye Leaves(string low, string high)
    {
        var (dark, bright) = (Color.Hex(low), Color.Hex(high));
        return (leaf, _) =>
        {
            // Yellow greens too, but neither wood nor gold.
            var green = Blend.Smooth(-0.02f, 0.07f, leaf.G - MathF.Max(leaf.R * 0.98f, leaf.B));
            return Color.Lerp(leaf, Color.Lerp(dark, bright, Blend.Smooth(0.2f, 0.85f, Light(leaf))), green);
        };
    }

    /// <summary>All that is orange turns, but neither gold nor crimson.</summary>
    public static Dye Rust(string low, string high)
    {
        var (dark, bright) = (Color.Hex(low), Color.Hex(high));
        return (leaf, _) => Color.Lerp(leaf, Color.Lerp(dark, bright, Blend.Smooth(0.25f, 0.75f, Light(leaf))),
            Blend.Smooth(0.1f, 0.22f, leaf.G - leaf.B) * Blend.Smooth(0, 0.15f, leaf.R - leaf.G)
                * Blend.Smooth(0.8f, 0.72f, leaf.G));
    }

    /// <summary>All leans to one colour.</summary>
    public static Dye Veil(string color, float strength)
    {
        var veil = Color.Hex(color);
        return (below, _) => Color.Lerp(below, veil.Shade(0.5f + 0.7f * Light(below)), strength);
    }

    /// <summary>First one, then the other.</summary>
    public static Dye Then(this Dye first, Dye next) => (color, up) => next(first(color, up), up);

    private static float Light(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
}
