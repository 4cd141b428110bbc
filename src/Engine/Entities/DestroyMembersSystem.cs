namespace Engine.Entities;

/// <summary>Destroys, in the cleanup phase, every entity that is in the group by then.</summary>
public class DestroyMembersSystem<TEntity>(Group<TEntity> group) : ICleanupSystem where TEntity : Entity
{
    public void Cleanup()
    {
        using var _ = ListPool<TEntity>.Get(out var entities);
        group.GetEntities(entities);
        foreach (var entity in entities)
        {
            // The end of one may have been the end of others.
            if (entity.IsEnabled)
                entity.Destroy();
        }
    }
}
