namespace Game.Upgrades;

/// <summary>The technologies that open a building.</summary>
public interface IUpgradeBuildingXUnlock
{
    /// <summary>True if one of them opens this building.</summary>
    bool HasSequences(string buildingId, out bool isDone);
}
