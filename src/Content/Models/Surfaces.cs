namespace Content.Models;

/// <summary>Materials that the game assigns to objects in the world.</summary>
public static class Surfaces
{
    /// <summary>Treetops, which sway a little in the wind.</summary>
    public static readonly Material Leafy = new() { Sway = 0.4f };

    /// <summary>Lamps and lava, which are as bright at night as during the day.</summary>
    public static readonly Material Glowing = new() { Emission = 1 };

    /// <summary>Highlights objects from which the hero can get something.</summary>
    public static readonly Material Collectable = new()
    {
        Outline = Palette.Gold,
        Glow = Color.Hex("#FFE9A0").WithAlpha(0.22f),
    };
}
