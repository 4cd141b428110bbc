namespace Content.Models;

/// <summary>What somebody takes out of a finished model: it falls, flies off or vanishes by itself.</summary>
public static class ModelPieces
{
    /// <summary>The bars of a keep, and the light behind them.</summary>
    public const byte Gate = 1;

    /// <summary>Over the gate of a keep.</summary>
    public const byte Skull = 2;

    /// <summary>Stands beside a keep, and becomes ours with it.</summary>
    public const byte Outwork = 3;

    /// <summary>What lies on a ballista.</summary>
    public const byte Bolt = 4;

    /// <summary>Of a ship, set or rolled up.</summary>
    public const byte Sail = 5;

    /// <summary>On the mast of a ship.</summary>
    public const byte Pennant = 6;

    /// <summary>Flies from a pole or hangs on a wall.</summary>
    public const byte Cloth = 7;
}
