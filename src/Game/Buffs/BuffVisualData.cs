using Game.Effects;
using Game.Tables;

namespace Game.Buffs;

/// <summary>Visual effects that are shown while a buff is active.</summary>
public sealed class BuffVisualData : Definition
{
    public required EBuffType Type { get; init; }

    public bool HiddenInBattle { get; init; }

    public IReadOnlyList<BuffVfxInfo> VfxInfos { get; init; } = [];
}

/// <param name="Name">The id of the effect.</param>
public sealed record BuffVfxInfo(string Name, EVfxContainerPoint Container, bool AlignWithParent);
