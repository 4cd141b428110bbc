namespace Game.Buildings;

/// <summary>The sign at a plot that says what is missing.</summary>
public sealed class CanvasRequiredLevel : SceneComponent
{
    public required Text TextLevel { get; init; }

    public required Text TextCaption { get; init; }

    public required SceneObject IconLevelStar { get; init; }

    /// <summary>Until the player is a level below it, the number would mean nothing to him.</summary>
    public bool IsFarOff { get; set; }
}
