namespace Engine.Entities;

/// <param name="Slot">Number of the entity object in its context. Objects are reused.</param>
/// <param name="CreationIndex">Different for each entity, even if the same object is used.</param>
public readonly record struct EntityId(int Slot, int CreationIndex);
