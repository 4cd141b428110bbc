using System.Diagnostics.CodeAnalysis;

namespace Game.Effects;

/// <summary>Creates effects by their names.</summary>
public interface IVfxService
{
    bool CreateVfx(string name, [NotNullWhen(true)] out VfxView? instance);
}
