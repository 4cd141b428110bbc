using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Shows only what is within the rectangle of its object, and lets only that be touched.</summary>
public sealed class Mask : SceneComponent;
