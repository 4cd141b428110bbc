namespace Game.Online;

/// <summary>Categories of events in the publisher's services.</summary>
public enum ETrackKind
{
    Event,
    TagEvent,
    LevelStarted,
    LevelCompleted,
    LevelFailed,
    TutorialStep,
    RewardedOffer,
}

/// <summary>An event in the format of the publisher's services.</summary>
/// <param name="Name">The tag for levels, the name of the tutorial for tutorials, and the place for rewarded offers.</param>
/// <param name="Param1">The number of the level or mission for events about levels.</param>
/// <param name="Param2">The score for events about levels.</param>
public readonly record struct TrackedEvent(
    ETrackKind Kind,
    string Name,
    long? Param1 = null,
    long? Param2 = null,
    string? Extra1 = null,
    string? Extra2 = null,
    string? Tag = null);
