namespace Game.Buildings;

/// <summary>Technologies that unlock a building.</summary>
public interface IUpgradeBuildingXUnlock
{
    /// <summary>Returns whether one of them unlocks this building.</summary>
    /// <param name="isDone">Whether the player has learned it.</param>
    bool HasSequences(string buildingId, out bool isDone);

    /// <summary>Returns the localization key of the technology that unlocks this building, or null.</summary>
    string? GetLabel(string buildingId);
}
