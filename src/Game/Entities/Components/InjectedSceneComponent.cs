namespace Game.Entities;

/// <summary>
/// Has a Construct method, which the start of a level calls: after the level was described to everybody, and before
/// the saved game is applied. Inactive ones take part.
/// </summary>
public abstract class InjectedSceneComponent : SceneComponent;
