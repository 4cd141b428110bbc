namespace Game.Buildings;

/// <summary>The work on a building that takes its time.</summary>
/// <param name="Seconds">All that it takes.</param>
/// <param name="IsDone">It only waits for the player to take it over.</param>
public sealed record ConstructionWork(DateTime End, int Seconds, bool IsDone);
