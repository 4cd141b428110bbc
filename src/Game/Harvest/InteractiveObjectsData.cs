using Game.Tables;

namespace Game.Harvest;

/// <summary>Table with the health, the yield and the requirements of harvestable objects.</summary>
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
    /// <summary>First word of the object's name in the scene. "Oak" is the key for all objects with names like "Oak 1".</summary>
    [Unique]
    public string ObjectID { get; init; } = "";

    public float Health { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string RewardID1 { get; init; } = "";

    public int RewardValue1 { get; init; }

    /// <summary>The upgrade that the tool needs.</summary>
    [Refers(ReferenceKind.UpgradeLine)]
    public string ReqUpgrade { get; init; } = "";

    public int ReqUpgradeLv { get; init; }
}
