namespace Engine.Animation;

/// <summary>
/// A clip that plays while a condition holds or, without a condition, once whenever its name is triggered.
/// </summary>
public sealed class AnimatorState(string name, Clip clip)
{
    public string Name { get; } = name;

    public Clip Clip { get; } = clip;

    public Condition? While { get; init; }

    /// <summary>Additional triggers that start it.</summary>
    public string[] Triggers { get; init; } = [];

    /// <summary>Name of an animator value that the clip's speed is multiplied by.</summary>
    public string? SpeedBy { get; init; }

    /// <summary>Keeps the last pose until another state starts, such as for a fallen unit or an open gate.</summary>
    public bool HoldsLastPose { get; init; }

    /// <summary>Seconds of blending from the previous pose.</summary>
    public float Blend { get; init; } = 0.12f;

    internal bool IsStartedBy(string trigger) =>
        (While is null && Name == trigger) || Array.IndexOf(Triggers, trigger) >= 0;
}
