namespace Game.World;

/// <summary>Progress of the player, or of the ballista, within the current level.</summary>
/// <param name="DifferenceXp">Experience earned in this level.</param>
/// <param name="NextLevelXpBound">Experience needed for the whole level.</param>
public readonly record struct OnXpUpdateData(int DifferenceXp, int NextLevelXpBound);
