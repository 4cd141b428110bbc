using Engine.Scenes;

namespace Game.Models.Formation;

/// <summary>Places for units that stand, or walk, together.</summary>
public abstract class SquadFormationBase : SceneComponent;
