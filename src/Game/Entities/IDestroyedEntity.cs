namespace Game.Entities;

/// <summary>An entity of any type, for code that only destroys it.</summary>
public interface IDestroyedEntity
{
    bool IsDestroyed { get; set; }
}
