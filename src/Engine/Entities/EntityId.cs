namespace Engine.Entities;

/// <param name="Slot">Which entity object of its context this is.</param>
/// <param name="CreationIndex">Differs for every entity, also when its object was used before.</param>
public readonly record struct EntityId(int Slot, int CreationIndex);
