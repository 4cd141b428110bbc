namespace Game.Buildings;

/// <summary>A part of a look that has a logic of its own and is found by its class.</summary>
public abstract class LevelViewSelfLogic : SceneComponent;

/// <summary>Marks an animator whose clips raise events that somebody has to hear.</summary>
public sealed class NeedAddAnimationEventHandler : SceneComponent;
