using R3;

namespace Game.Upgrades;

/// <summary>The technologies that make room for larger piles.</summary>
public interface IUpgradeBuildingXCapacityPlusY
{
    /// <summary>The value with what the player has learned for this building.</summary>
    int GetUpgradeValue(string buildingId, int value);

    /// <summary>The buildings for which something was learned.</summary>
    Observable<string> OnValueAdd { get; }
}
