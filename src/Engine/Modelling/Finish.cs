namespace Engine.Modelling;

/// <summary>How a shape is turned into a mesh.</summary>
public sealed record Finish
{
    /// <summary>
    /// For objects on the ground: they are darker towards their foot, and faces that lie on the ground are left out.
    /// </summary>
    public static readonly Finish Standing = new() { HasGround = true };

    /// <summary>For objects that move freely: limbs, tools, loot.</summary>
    public static readonly Finish Loose = new() { Darkening = 0.55f };

    /// <summary>For flat and shining things, whose corners aren't darker.</summary>
    public static readonly Finish Bright = new() { Darkening = 0 };

    public bool HasGround { get; init; }

    /// <summary>How dark corners and hollows get, from 0 to 1.</summary>
    public float Darkening { get; init; } = 0.6f;
}
