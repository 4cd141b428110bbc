/*
 * Indexes the IBuff instances by their Type once, at construction, so two implementations of the
 * same type make ToDictionary throw there.
 */
using Game.Saves;

namespace Game.Buffs;

public interface IBuffImplRepository
{
    /// <summary>Returns null if no class implements this type.</summary>
    IBuff? Get(EBuffType type);
}

public sealed class BuffImplRepository(IReadOnlyList<IBuff> buffs) : IBuffImplRepository
{
    private readonly Dictionary<EBuffType, IBuff> _buffs = buffs.ToDictionary(static buff => buff.Type);

    public IBuff? Get(EBuffType type) => _buffs.GetValueOrDefault(type);
}
