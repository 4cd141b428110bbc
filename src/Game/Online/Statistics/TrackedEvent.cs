namespace Game.Online;

/// <summary>The publisher's services sort events by what they tell of.</summary>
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

/// <summary>One event as the publisher's services take it: at most two numbers and two texts beside its name.</summary>
/// <param name="Name">Of levels the tag, of tutorials their name, of offers their place.</param>
/// <param name="Param1">Of levels their number.</param>
/// <param name="Param2">Of levels the score.</param>
public readonly record struct TrackedEvent(ETrackKind Kind, string Name, long? Param1 = null, long? Param2 = null,
    string? Extra1 = null, string? Extra2 = null, string? Tag = null);
