namespace Game.Buffs;

/// <summary>A handle for each effect of the buff; disposing it removes the effect.</summary>
public sealed class VfxComponent : IComponent
{
    public List<IDisposable> List = null!;

    public override string ToString() => $"Vfx: {List?.Count ?? 0}";
}
