namespace Game.Entities;

/// <summary>Marks an entity that will be destroyed at the end of the frame. Until then it can be read.</summary>
public sealed class DestroyedComponent : IComponent
{
    public override string ToString() => "IsDestroyed";
}
