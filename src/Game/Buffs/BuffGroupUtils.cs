namespace Game.Buffs;

/// <summary>Copies the current buffs to pooled lists. Dispose the returned lease after use.</summary>
public interface IBuffGroupUtils
{
    /// <summary>All buffs, including those that are removed at the end of this frame.</summary>
    ListLease<BuffEntity> GetBuffGroup(out List<BuffEntity> entities);

    /// <summary>Buffs whose visual effects haven't been created yet.</summary>
    ListLease<BuffEntity> GetBuffWaitVfxGroup(out List<BuffEntity> entities);
}

public sealed class BuffGroupUtils(BuffContext buffContext) : IBuffGroupUtils
{
    private readonly Group<BuffEntity> _buffs = buffContext.GetGroup(BuffMatcher.AllOf(BuffMatcher.BuffType));
    private readonly Group<BuffEntity> _waitVfxBuffs = buffContext.GetGroup(BuffMatcher.AllOf(BuffMatcher.WaitVfx));

    public ListLease<BuffEntity> GetBuffGroup(out List<BuffEntity> entities) => _buffs.GetEntities(out entities);

    public ListLease<BuffEntity> GetBuffWaitVfxGroup(out List<BuffEntity> entities) =>
        _waitVfxBuffs.GetEntities(out entities);
}
