namespace Content.Units;

/// <summary>What a unit does in the game.</summary>
internal enum UnitRole
{
    Hero,
    Soldier,
    Raider,

    /// <summary>Stands on a tower and never leaves it.</summary>
    TowerGuard,

    /// <summary>Works, buys or sells at home, and never fights.</summary>
    Citizen,
}
