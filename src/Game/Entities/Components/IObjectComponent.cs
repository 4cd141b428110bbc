namespace Game.Entities;

/// <summary>A component that becomes part of the entity of its scene object.</summary>
public interface IObjectComponent
{
    void SetEntity(GameEntity entity);
}
