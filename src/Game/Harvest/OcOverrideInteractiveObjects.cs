using Game.Buildings;
using Game.Entities;
using Game.Upgrades;

namespace Game.Harvest;

/// <summary>Lets the objects around a building grow again faster at higher levels of the building.</summary>
public class OcOverrideInteractiveObjects : ObjectComponent
{
    private IRespawnTimeReduction _respawnTimeReduction = null!;

    /// <summary>Seconds until the objects have grown again, by building level.</summary>
    public IReadOnlyList<float> RepairTimes { get; init; } = [];

    public void Construct(IRespawnTimeReduction respawnTimeReduction) => _respawnTimeReduction = respawnTimeReduction;

    public override void Init() => Entity.AddOverrideInteractiveObjects(this);

    /// <summary>Time without the effect of technologies, in seconds.</summary>
    public float GetRepairTimeBase(int level) => RepairTimes.OfLevel(level);

    public float GetRepairTime(int level) => MathF.Max(0, GetRepairTimeBase(level)
        - _respawnTimeReduction.GetValue(Entity.Building.BuildingData.Id));

    public bool HasOverrideData(int level, out float repairTime)
    {
        var hasData = RepairTimes.Count > 0 && level >= 1;
        repairTime = hasData ? GetRepairTime(level) : 0;
        return hasData;
    }
}
