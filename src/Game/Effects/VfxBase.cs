namespace Game.Effects;

public interface IVfxBase
{
    IReadOnlyList<VfxInfo> VfxInfos { get; }
}

/// <summary>The effects that can be created by name.</summary>
public sealed class VfxBase : IVfxBase
{
    public IReadOnlyList<VfxInfo> VfxInfos { get; init; } = [];
}

/// <param name="InitCapacity">Number of instances that are created in advance.</param>
public sealed record VfxInfo(string Name, Template<VfxView> Template, int InitCapacity);
