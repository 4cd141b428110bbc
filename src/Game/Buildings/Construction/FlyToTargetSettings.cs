namespace Game.Buildings;

/// <summary>The camera's tour after a build.</summary>
public sealed class FlyToTargetSettings
{
    public IReadOnlyList<Parameters> Targets { get; init; } = [];

    /// <summary>One stop.</summary>
    public sealed class Parameters
    {
        public required Transform FlyToTargetTransform { get; init; }

        /// <summary>Seconds that the camera stays.</summary>
        public float FocusOnTargetDelay { get; init; }

        /// <summary>Appears when the camera arrives.</summary>
        public SceneObject? ActiveOnFocus { get; init; }
    }
}
