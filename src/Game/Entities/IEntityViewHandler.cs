namespace Game.Entities;

/// <summary>Keeps a view up to date with its entity.</summary>
public interface IEntityViewHandler
{
    void Initialize(Entity entity, object view);
}

public interface IEntityViewHandlerFactory
{
    /// <summary>The class of the views that its handlers update.</summary>
    Type ViewType { get; }

    IEntityViewHandler Create();
}
