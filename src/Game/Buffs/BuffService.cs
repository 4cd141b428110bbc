using Game.App;
using Game.Effects;
using Game.Saves;
using R3;

namespace Game.Buffs;

/// <summary>Adds and removes buffs, which are temporary bonuses of the player.</summary>
public interface IBuffService
{
    /// <summary>Adds a buff. It takes effect in this frame or the next.</summary>
    /// <returns>False if there is no such buff.</returns>
    bool AddEffect(EBuffType type);

    void RemoveEffect(EBuffType type);

    bool HasEffect(EBuffType type);

    /// <summary>Creates the visual effects of the buff on the unit.</summary>
    void ApplyVisual(GameEntity entity, BuffEntity buff);

    /// <summary>Removes the visual effects from the current hero object. They are created again on the next one.</summary>
    void ClearVfx();
}

/// <inheritdoc cref="IBuffService"/>
public sealed class BuffService(
    BuffContext buffContext,
    IBuffGroupUtils buffGroupUtils,
    IBuffDatabase buffDatabase,
    ISceneController sceneController,
    IVfxService vfxService) : IBuffService
{
    public bool AddEffect(EBuffType type)
    {
        if (type == EBuffType.None || buffDatabase.Get(type) is null)
            return false;

        buffContext.CreateEntity().AddBuffType(type);
        return true;
    }

    public void RemoveEffect(EBuffType type)
    {
        using var _ = buffGroupUtils.GetBuffGroup(out var buffs);
        foreach (var buff in buffs.Where(buff => buff.IsApplied && buff.BuffType.Value == type))
            buff.IsDestroyed = true;
    }

    public bool HasEffect(EBuffType type)
    {
        using var _ = buffGroupUtils.GetBuffGroup(out var buffs);
        return buffs.Exists(buff => buff is { IsApplied: true, IsDestroyed: false } && buff.BuffType.Value == type);
    }

    public void ApplyVisual(GameEntity entity, BuffEntity buff)
    {
        if (buffDatabase.GetVisual(buff.BuffType.Value) is not { } visual
            || (visual.HiddenInBattle && sceneController.IsTravelLevel))
        {
            return;
        }

        var handles = new List<IDisposable>(visual.VfxInfos.Count);
        buff.ReplaceVfx(handles);
        foreach (var info in visual.VfxInfos)
        {
            if (!vfxService.CreateVfx(info.Name, out var effect))
                continue;

            var root = entity.VfxContainer.Value.GetContainer(info.Container);
            effect.Object.SetParent(root.Object, keepWorldPlace: false);
            effect.Transform.LocalPosition = default;
            if (info.AlignWithParent)
                effect.Transform.Rotation = root.Rotation;
            handles.Add(effect.AutoKill ? Disposable.Empty : effect);
        }
    }

    public void ClearVfx()
    {
        using var _ = buffGroupUtils.GetBuffGroup(out var buffs);
        foreach (var buff in buffs)
        {
            if (buff.HasVfx)
            {
                buff.Vfx.List.ForEach(static handle => handle.Dispose());
                buff.RemoveComponent(BuffComponentsLookup.Vfx);
            }

            buff.IsWaitVfx = true;
        }
    }
}
