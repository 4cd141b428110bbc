namespace Game.App;

/// <summary>
/// Base class of components with a Construct method, which receives their dependencies. It is called when a level starts,
/// after the services have received the description of its objects and before the saved game is applied. Inactive objects
/// are included.
/// </summary>
public abstract class InjectedSceneComponent : SceneComponent;
