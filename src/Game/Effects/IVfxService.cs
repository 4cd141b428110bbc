using System.Diagnostics.CodeAnalysis;

namespace Game.Effects;

/// <summary>Hands out effects by their name.</summary>
public interface IVfxService
{
    bool CreateVfx(string name, [NotNullWhen(true)] out VfxView? instance);
}
