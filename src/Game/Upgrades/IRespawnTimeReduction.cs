using R3;

namespace Game.Upgrades;

/// <summary>Technologies that let the resources around a building respawn sooner.</summary>
public interface IRespawnTimeReduction
{
    /// <summary>Returns the reduction for a building, in seconds.</summary>
    int GetValue(string buildingId);

    /// <summary>Raised with the id of a building when its reduction has changed.</summary>
    Observable<string> OnValueAdd { get; }
}
