using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Shows nothing and holds other elements together.</summary>
public sealed class Box : SceneComponent;
