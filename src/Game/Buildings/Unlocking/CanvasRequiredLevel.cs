using Engine.Scenes;
using Engine.Ui;

namespace Game.Buildings;

/// <summary>The sign at a plot that says what is missing.</summary>
public sealed class CanvasRequiredLevel : SceneComponent
{
    public required Text TextLevel { get; init; }

    public required Text TextCaption { get; init; }

    public required SceneObject IconLevelStar { get; init; }
}
