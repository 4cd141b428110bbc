namespace Content.Models;

/// <summary>The materials that the game swaps in the world.</summary>
public static class Surfaces
{
    /// <summary>Crowns of trees, which the wind moves a little.</summary>
    public static readonly Material Leafy = new() { Sway = 0.4f };

    /// <summary>Lamps and lava, as bright by night as by day.</summary>
    public static readonly Material Glowing = new() { OwnLight = 1 };

    /// <summary>Has something to give to whoever comes near.</summary>
    public static readonly Material Collectable = new()
    {
        Outline = Palette.Gold,
        Glow = Color.Hex("#FFE9A0").WithAlpha(0.22f),
    };
}
