using Engine.Scenes;

namespace Game.World;

/// <summary>The point that the camera looks at.</summary>
public sealed class TargetCameraView : SceneComponent;
