namespace Game.App;

/// <summary>Provides the time for the game rules.</summary>
public interface ITimeProvider
{
    /// <summary>Game time since the last frame, in seconds.</summary>
    float DeltaTime { get; }

    float FixedDeltaTime { get; }

    DateTime UtcNow { get; }

    DateTimeOffset UtcNowOffset { get; }
}
