using Game.Guide;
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
