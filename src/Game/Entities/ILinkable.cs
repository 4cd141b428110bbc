namespace Game.Entities;

/// <summary>Shows one entity at a time.</summary>
public interface ILinkable
{
    /// <summary>Tells linkables apart.</summary>
    int Hash { get; }

    void Link(Entity entity);

    void Unlink();
}
