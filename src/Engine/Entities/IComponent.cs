namespace Engine.Entities;

/// <summary>
/// A piece of data on an entity. Component objects are pooled: once replaced or removed, they are reused with other
/// values. So don't keep them, but read them through their entity each time.
/// </summary>
public interface IComponent;
