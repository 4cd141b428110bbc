namespace Game.Upgrades;

/// <summary>The technologies that raise a building.</summary>
public interface IUpgradeLevelupXByY
{
    /// <summary>True if one of them leads this building to this level, can be learned, and is not yet.</summary>
    bool HasActiveSequences(string buildingId, int level);
}
