using R3;

namespace Game.Buildings;

/// <summary>Technologies that increase the capacity of buildings.</summary>
public interface IUpgradeBuildingXCapacityPlusY
{
    /// <summary>Returns the capacity including the learned technologies.</summary>
    int GetUpgradeValue(string buildingId, int value);

    /// <summary>Raised with the id of a building when its capacity has changed.</summary>
    Observable<string> OnValueAdd { get; }
}
