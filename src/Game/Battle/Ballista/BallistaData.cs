using Game.Tables;

namespace Game.Battle;

/// <summary>The levels of the ballista. The first row is level 1.</summary>
public sealed class BallistaData : DataContainerBase
{
    public List<BallistaScheme> BallistaTableData { get; } = [];

    /// <summary>Returns the last row for levels beyond the table.</summary>
    public BallistaScheme GetDataByLevel(int level) =>
        BallistaTableData[Math.Clamp(level, 1, BallistaTableData.Count) - 1];
}

public sealed record BallistaScheme
{
    /// <summary>Experience needed to get from the previous level to this one.</summary>
    public int BallistaReqXP { get; init; }

    /// <summary>Experience gained by each use at this level.</summary>
    public int BallistaXPAdd { get; init; }

    public int BallistaAttackValue { get; init; }

    public int BallistaShotsNum { get; init; }

    /// <summary>Bolts per shot. <see cref="Scatter"/> is the maximum distance between their goals and the marker.</summary>
    public int BulletsCount { get; init; }

    public int Scatter { get; init; }

    public float SplashRange { get; init; }

    [Refers(ReferenceKind.Weapon)]
    public string BallistaAttackType { get; init; } = "";

    /// <summary>Name of the model for this level.</summary>
    public string BallistaSkin { get; init; } = "";
}
