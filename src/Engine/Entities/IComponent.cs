namespace Engine.Entities;

/// <summary>
/// A piece of data on an entity. Component objects are pooled: one that was replaced or taken off is handed out again
/// with other values, so read it afresh through its entity instead of keeping it.
/// </summary>
public interface IComponent;
