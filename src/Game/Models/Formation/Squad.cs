using Engine.Scenes;

namespace Game.Models.Formation;

/// <summary>Units that a level places together.</summary>
public class Squad : SceneComponent;
