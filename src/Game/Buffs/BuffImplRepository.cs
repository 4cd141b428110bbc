namespace Game.Buffs;

public interface IBuffImplRepository
{
    /// <summary>Null for a type that nobody has written.</summary>
    IBuff? Get(EBuffType type);
}

public sealed class BuffImplRepository(IReadOnlyList<IBuff> buffs) : IBuffImplRepository
{
    private readonly Dictionary<EBuffType, IBuff> _buffs = buffs.ToDictionary(static buff => buff.Type);

    public IBuff? Get(EBuffType type) => _buffs.GetValueOrDefault(type);
}
