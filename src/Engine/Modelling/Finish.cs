namespace Engine.Modelling;

/// <summary>What happens to a shape when it becomes a mesh.</summary>
public sealed record Finish
{
    /// <summary>For what stands on the ground: it darkens towards its foot and loses the faces that lie on it.</summary>
    public static readonly Finish Standing = new() { HasGround = true };

    /// <summary>For what moves freely: limbs, tools, loot.</summary>
    public static readonly Finish Loose = new() { Darkening = 0.55f };

    /// <summary>For what is flat or shines: no corner of it is darker.</summary>
    public static readonly Finish Bright = new() { Darkening = 0 };

    public bool HasGround { get; init; }

    /// <summary>How dark corners and hollows get, from 0 to 1.</summary>
    public float Darkening { get; init; } = 0.6f;
}
