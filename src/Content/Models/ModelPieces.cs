namespace Content.Models;

/// <summary>
/// Ids of mesh parts that can be taken out of a finished model, for example to let them fall or fly off.
/// </summary>
public static class ModelPieces
{
    /// <summary>The gate of a castle, and the light behind it.</summary>
    public const byte Gate = 1;

    /// <summary>The skull above the gate of a castle.</summary>
    public const byte Skull = 2;

    /// <summary>An object near a castle that changes to the player's colours with it.</summary>
    public const byte Outwork = 3;

    /// <summary>The bolt on a ballista.</summary>
    public const byte Bolt = 4;

    /// <summary>The sail of a ship, set or rolled up.</summary>
    public const byte Sail = 5;

    /// <summary>The pennant on the mast of a ship.</summary>
    public const byte Pennant = 6;

    /// <summary>A flag on a pole, or a banner on a wall.</summary>
    public const byte Cloth = 7;
}
