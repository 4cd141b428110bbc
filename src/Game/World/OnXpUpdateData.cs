namespace Game.World;

/// <summary>How far the player is within his level.</summary>
/// <param name="DifferenceXp">Earned since it began.</param>
/// <param name="NextLevelXpBound">Needed from its beginning to its end.</param>
public readonly record struct OnXpUpdateData(int DifferenceXp, int NextLevelXpBound);
