namespace Game.Buildings;

/// <summary>Technologies that unlock a building.</summary>
public interface IUpgradeBuildingXUnlock
{
    /// <summary>Returns whether one of them unlocks this building.</summary>
    bool HasSequences(string buildingId, out bool isDone);
}
