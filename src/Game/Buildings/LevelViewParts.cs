namespace Game.Buildings;

/// <summary>Base class for parts of a model that have logic of their own and are found by their type.</summary>
public abstract class LevelViewSelfLogic : SceneComponent;

/// <summary>Marks an animator whose animation events have to be handled.</summary>
public sealed class NeedAddAnimationEventHandler : SceneComponent;
