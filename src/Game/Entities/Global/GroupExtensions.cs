public static class GroupExtensions
{
    /// <summary>
    /// Copies the group, so that entities can change during the enumeration: <c>using var _ = group.GetEntities(out var
    /// entities);</c>
    /// </summary>
    public static ListLease<TEntity> GetEntities<TEntity>(this Group<TEntity> group, out List<TEntity> entities)
        where TEntity : Entity
    {
        var lease = ListPool<TEntity>.Get(out entities);
        group.GetEntities(entities);
        return lease;
    }
}
