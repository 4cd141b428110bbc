namespace Engine.Animation;

/// <summary>
/// A clip and when it plays: while its condition holds or, without one, once for each trigger of its name.
/// </summary>
public sealed class AnimatorState(string name, Clip clip)
{
    public string Name { get; } = name;

    public Clip Clip { get; } = clip;

    public Condition? While { get; init; }

    /// <summary>Further triggers that start it.</summary>
    public string[] Triggers { get; init; } = [];

    /// <summary>The value that the clip's speed is multiplied by, if there is one.</summary>
    public string? SpeedBy { get; init; }

    /// <summary>Stays in its last pose until something else is asked for: a fallen unit, an open gate.</summary>
    public bool Stays { get; init; }

    /// <summary>Seconds in which the pose before turns into this one.</summary>
    public float Blend { get; init; } = 0.12f;

    internal bool IsStartedBy(string trigger) =>
        (While is null && Name == trigger) || Array.IndexOf(Triggers, trigger) >= 0;
}
