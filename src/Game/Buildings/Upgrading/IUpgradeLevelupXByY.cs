namespace Game.Buildings;

/// <summary>Technologies that upgrade a building.</summary>
public interface IUpgradeLevelupXByY
{
    /// <summary>Returns whether one of them upgrades this building to this level, is unlocked, and isn't learned yet.</summary>
    bool HasActiveSequences(string buildingId, int level);
}
