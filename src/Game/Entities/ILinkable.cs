namespace Game.Entities;

/// <summary>A view that shows one entity at a time.</summary>
public interface ILinkable
{
    /// <summary>Identifies the view.</summary>
    int Hash { get; }

    void Link(Entity entity);

    void Unlink();
}
