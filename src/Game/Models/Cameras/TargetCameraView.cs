using Engine.Scenes;

namespace Game.Models.Cameras;

/// <summary>The point that the camera looks at.</summary>
public sealed class TargetCameraView : SceneComponent;
