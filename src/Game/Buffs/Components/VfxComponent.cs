namespace Game.Buffs;

/// <summary>The visual effects of the buff. Disposing a handle removes the effect.</summary>
public sealed class VfxComponent : IComponent
{
    public List<IDisposable> List = null!;

    public override string ToString() => $"Vfx: {List?.Count ?? 0}";
}
