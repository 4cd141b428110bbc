namespace Game.Buildings;

/// <summary>Kind of progress that is reported to analytics.</summary>
public enum ELevelCompleteAdvanceType
{
    Build = 0,
    Upgrade = 1,
    IslandComplete = 2,
}
