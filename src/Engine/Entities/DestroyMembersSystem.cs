namespace Engine.Entities;

/// <summary>Destroys all entities that are in the group in the cleanup phase.</summary>
public class DestroyMembersSystem<TEntity>(Group<TEntity> group) : ICleanupSystem where TEntity : Entity
{
    public void Cleanup()
    {
        using var _ = ListPool<TEntity>.Get(out var entities);
        group.GetEntities(entities);
        foreach (var entity in entities)
        {
            // Destroying one entity may have destroyed others.
            if (entity.IsEnabled)
                entity.Destroy();
        }
    }
}
