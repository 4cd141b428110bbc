namespace Game.World;

/// <summary>The times that the rules of the game go by.</summary>
public interface ITimeProvider
{
    /// <summary>Seconds of game time since the frame before.</summary>
    float DeltaTime { get; }

    float FixedDeltaTime { get; }

    DateTime UtcNow { get; }

    DateTimeOffset UtcNowOffset { get; }
}
