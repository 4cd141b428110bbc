namespace Game.Buildings;

/// <summary>By what the player has come forward.</summary>
public enum ELevelCompleteAdvanceType
{
    Build = 0,
    Upgrade = 1,
    IslandComplete = 2,
}
