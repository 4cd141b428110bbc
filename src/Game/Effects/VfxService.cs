/*
 * Keeps one pool of views per effect name. Initialize builds the pools, then CreateVfx takes a
 * view from the matching one and plays it. Views with AutoKill are released after their KillDelay,
 * others when the caller disposes them.
 */
using System.Diagnostics.CodeAnalysis;
using Core.Pools;

namespace Game.Effects;

public sealed class VfxService(IVfxBase vfxBase) : IVfxService, IInitialize
{
    private readonly Dictionary<string, ObjectPool<VfxView>> _fxItems = [];

    public void Initialize()
    {
        foreach (var vfx in vfxBase.VfxInfos)
        {
            // The first entry with a name is kept.
            if (_fxItems.ContainsKey(vfx.Name))
                Log.Error($"VFX effect name duplicated: {vfx.Name}");
            else
                _fxItems.Add(vfx.Name, new ObjectPool<VfxView>(vfx.Template, vfx.InitCapacity));
        }
    }

    public bool CreateVfx(string name, [NotNullWhen(true)] out VfxView? instance)
    {
        if (!_fxItems.TryGetValue(name, out var pool))
        {
            Log.Error($"Not found VFX name: {name}");
            instance = null;
            return false;
        }

        instance = pool.Spawn();
        instance.Play();
        return true;
    }
}
