using Game.Tables;

namespace Game.Missions;

/// <summary>A row of the missions or the daily missions.</summary>
public sealed record MissionData
{
    /// <summary>Number of the row, starting from 1.</summary>
    public int Number { get; init; }

    [Refers(ReferenceKind.MissionType)]
    public string MissionType { get; init; } = "";

    /// <summary>The meaning of the parameters depends on the mission type: see its <see cref="KindAttribute"/>.</summary>
    public string ParamX { get; init; } = "";

    public string ParamY { get; init; } = "";

    public string ParamZ { get; init; } = "";

    [Refers(ReferenceKind.Currency)]
    public string RewardCurrency { get; init; } = "";

    public int RewardValue { get; init; }

    [Refers(ReferenceKind.Icon)]
    public string IconID { get; init; } = "";

    /// <summary>The name of a <see cref="MissionArrowType"/>. Empty for <see cref="MissionArrowType.Common"/>.</summary>
    public string ArrowType { get; init; } = "";

    /// <summary>Whether the player gets the reward without clicking on a button.</summary>
    public bool AutoCollectReward { get; init; }

    public string GetParam(int index) => index switch { 0 => ParamX, 1 => ParamY, 2 => ParamZ, _ => "" };

    public string GetAnalyticsParams() => $"{Number}_{MissionType}_{ParamX}_{ParamY}_{ParamZ}";

    public override string ToString() =>
        $"Number: {Number}, MissionType: {MissionType}, ParamX: {ParamX}, ParamY: {ParamY}, ParamZ: {ParamZ}";
}

/// <summary>The arrow that shows the player where to go for a mission.</summary>
public enum MissionArrowType
{
    /// <summary>A large arrow, for the first missions of a new player.</summary>
    Tutorial = 0,

    /// <summary>A small arrow.</summary>
    Common = 1,

    None = 2,

    /// <summary>For targets that aren't in the level, such as a button. The mission's class creates it.</summary>
    Custom = 3,
}
