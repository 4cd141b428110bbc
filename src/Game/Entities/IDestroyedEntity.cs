namespace Game.Entities;

/// <summary>Any entity, seen by code that only wants to end it.</summary>
public interface IDestroyedEntity
{
    bool IsDestroyed { get; set; }
}
