using Engine.Scenes;

namespace Engine.Ui;

/// <summary>An invisible container for other elements.</summary>
public sealed class Box : SceneComponent;
