namespace Game.Buildings;

/// <summary>Targets that the camera visits after the construction of a building.</summary>
public sealed class FlyToTargetSettings
{
    public IReadOnlyList<Parameters> Targets { get; init; } = [];

    public sealed class Parameters
    {
        public required Transform FlyToTargetTransform { get; init; }

        /// <summary>Seconds that the camera stays at this target.</summary>
        public float FocusOnTargetDelay { get; init; }

        /// <summary>An object that appears when the camera arrives.</summary>
        public SceneObject? ActiveOnFocus { get; init; }
    }
}
