namespace Game.Buffs;

/// <summary>Snapshots of the running buffs, to be given back after use.</summary>
public interface IBuffGroupUtils
{
    /// <summary>Buffs of every type, also those that end with this frame.</summary>
    ListLease<BuffEntity> GetBuffGroup(out List<BuffEntity> entities);

    /// <summary>Buffs whose effects are still to be made.</summary>
    ListLease<BuffEntity> GetBuffWaitVfxGroup(out List<BuffEntity> entities);
}

public sealed class BuffGroupUtils(BuffContext context) : IBuffGroupUtils
{
    private readonly Group<BuffEntity> _buffs = context.GetGroup(BuffMatcher.AllOf(BuffMatcher.BuffType));
    private readonly Group<BuffEntity> _waiting = context.GetGroup(BuffMatcher.AllOf(BuffMatcher.WaitVfx));

    public ListLease<BuffEntity> GetBuffGroup(out List<BuffEntity> entities) => _buffs.GetEntities(out entities);

    public ListLease<BuffEntity> GetBuffWaitVfxGroup(out List<BuffEntity> entities) =>
        _waiting.GetEntities(out entities);
}
