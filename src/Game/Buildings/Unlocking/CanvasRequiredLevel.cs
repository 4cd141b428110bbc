namespace Game.Buildings;

/// <summary>The sign at a locked plot that shows the requirements.</summary>
public sealed class CanvasRequiredLevel : SceneComponent
{
    public required Text TextLevel { get; init; }

    public required Text TextCaption { get; init; }

    public required SceneObject IconLevelStar { get; init; }

    /// <summary>Whether the player is more than one level below the required one, so that the number isn't useful yet.</summary>
    public bool IsFarOff { get; set; }
}
