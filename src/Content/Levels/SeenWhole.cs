using Engine.Scenes;

namespace Content.Levels;

/// <summary>On what would look broken off at the lower corners of the picture, as walls and water don't.</summary>
public sealed class SeenWhole : SceneComponent;
