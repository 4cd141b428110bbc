namespace Game.Tables;

public sealed record UiSettings
{
    /// <summary>How long a hint is shown if the caller doesn't specify a time.</summary>
    public float HintDurationShowSeconds { get; init; } = 2;
}
