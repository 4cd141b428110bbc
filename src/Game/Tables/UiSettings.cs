namespace Game.Tables;

public sealed record UiSettings
{
    /// <summary>For hints whose caller doesn't say how long they stay.</summary>
    public float HintDurationShowSeconds { get; init; } = 2;
}
