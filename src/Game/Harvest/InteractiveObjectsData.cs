using Game.Tables;

namespace Game.Harvest;

/// <summary>What trees, rocks, sheep and shoals take and give.</summary>
public sealed class InteractiveObjectsData : DataContainerBase
{
    private Dictionary<string, InteractiveObjectScheme> _overrideData = [];

    public List<InteractiveObjectScheme> TableData { get; } = [];

    public override void ApplyData() =>
        _overrideData = TableData.DistinctBy(static row => row.ObjectID).ToDictionary(static row => row.ObjectID);

    public InteractiveObjectScheme? GetOverrideData(string objectId) => _overrideData.GetValueOrDefault(objectId);
}

public sealed record InteractiveObjectScheme
{
    /// <summary>The first word of the object's name in the scene: all named "Oak ..." are an "Oak".</summary>
    [Unique]
    public string ObjectID { get; init; } = "";

    public float Health { get; init; }

    [Refers(To.Currency)]
    public string RewardID1 { get; init; } = "";

    public int RewardValue1 { get; init; }

    /// <summary>The upgrade without which the tool is too weak.</summary>
    [Refers(To.UpgradeLine)]
    public string ReqUpgrade { get; init; } = "";

    public int ReqUpgradeLv { get; init; }
}
