using Game.Effects;
using Game.Saves;
using Game.Tables;

namespace Game.Buffs;

/// <summary>The icon and the visual effects that are shown while a buff is active.</summary>
public sealed class BuffVisualData : Definition
{
    public required EBuffType Type { get; init; }

    public bool ShowUiIcon { get; init; }

    public BuffUiSettings IconSettings { get; init; } = new(Icon: null);

    /// <summary>Whether the effects aren't shown on islands.</summary>
    public bool HiddenInBattle { get; init; }

    public IReadOnlyList<BuffVfxInfo> VfxInfos { get; init; } = [];
}

public sealed record BuffUiSettings(Picture? Icon);

/// <param name="Name">The id of the effect.</param>
public sealed record BuffVfxInfo(string Name, EVfxContainerPoint Container, bool AlignWithParent);
