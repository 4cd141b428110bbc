using R3;

namespace Game.Upgrades;

/// <summary>The technologies that let trees and rocks come back sooner.</summary>
public interface IUpgradeDecreaseCDXByY
{
    /// <summary>Seconds that a building saves.</summary>
    int GetValue(string buildingId);

    /// <summary>The buildings for which something was learned.</summary>
    Observable<string> OnValueAdd { get; }
}
