namespace Game.Effects;

public interface IVfxBase
{
    IReadOnlyList<VfxInfo> VfxInfos { get; }
}

/// <summary>The effects that units and buildings ask for by name.</summary>
public sealed class VfxBase : IVfxBase
{
    public IReadOnlyList<VfxInfo> VfxInfos { get; init; } = [];
}

/// <param name="InitCapacity">So many are made before the first is needed.</param>
public sealed record VfxInfo(string Name, Template<VfxView> Template, int InitCapacity);
