using Game.Tables;

namespace Game.Battle;

/// <summary>The ballista's levels; the first row is level 1.</summary>
public sealed class BallistaData : DataContainerBase
{
    public List<BallistaScheme> BallistaTableData { get; } = [];

    /// <summary>Levels beyond the table read its last row.</summary>
    public BallistaScheme GetDataByLevel(int level) =>
        BallistaTableData[Math.Clamp(level, 1, BallistaTableData.Count) - 1];
}

public sealed record BallistaScheme
{
    /// <summary>Experience from the level below to this one.</summary>
    public int BallistaReqXP { get; init; }

    /// <summary>Experience for an attack at this level.</summary>
    public int BallistaXPAdd { get; init; }

    public int BallistaAttackValue { get; init; }

    public int BallistaShotsNum { get; init; }

    /// <summary>Bolts that one shot lets go, and how far apart they come down.</summary>
    public int BulletsCount { get; init; }

    public int Scatter { get; init; }

    public float SplashRange { get; init; }

    [Refers(To.Weapon)]
    public string BallistaAttackType { get; init; } = "";

    /// <summary>The look of the level.</summary>
    public string BallistaSkin { get; init; } = "";
}
