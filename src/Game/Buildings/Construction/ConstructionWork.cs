namespace Game.Buildings;

/// <summary>A construction that takes time.</summary>
/// <param name="Seconds">Total duration in seconds.</param>
/// <param name="IsDone">Whether the player can claim the building.</param>
public sealed record ConstructionWork(DateTime End, int Seconds, bool IsDone);
