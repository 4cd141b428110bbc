using System.Diagnostics.CodeAnalysis;
using Game.Services.Vfx.Impls;

namespace Game.Services.Vfx;

/// <summary>Hands out effects by their name.</summary>
public interface IVfxService
{
    bool CreateVfx(string name, [NotNullWhen(true)] out VfxView? instance);
}
