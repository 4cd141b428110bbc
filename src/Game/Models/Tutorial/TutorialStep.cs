using Engine.Scenes;

namespace Game.Models.Tutorial;

/// <summary>One thing that a level teaches.</summary>
public abstract class TutorialStep : SceneComponent;
