/*
 * Holds the type by which a buff's definition and implementation are found.
 */
using Game.Saves;

namespace Game.Buffs;

public sealed class BuffTypeComponent : IComponent
{
    public EBuffType Value;

    public override string ToString() => $"BuffType: {Value}";
}
