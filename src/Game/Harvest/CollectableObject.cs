using Game.Entities;
using Game.World;

namespace Game.Harvest;

/// <summary>Something that the hero collects by standing next to it for a moment.</summary>
public sealed class CollectableObject : EntityPresent, IClickable
{
    public CpInit<SaveDestroyedMapGuidComponent, SaveDestroyedMapGuidValues> SaveDestroyedMapGuid { get; } = new();

    public CpInit<DestroyWhenPlayerStayTimeComponent, DestroyWhenPlayerStayTimeValues> DestroyWhenPlayerStayTime
    {
        get;
    } = new();

    public CpInit<DropItemOnDestroyComponent, DropItemOnDestroyValues> DropCurrencyOnDestroy { get; } = new();

    public CpInit<GiveItemOnDestroyComponent, GiveItemOnDestroyValues> GiveItemOnDestroy { get; } = new();

    SceneComponent IClickable.Look => this;

    /// <summary>A tool in its block is as high as a chest with its lid open.</summary>
    (float Height, float Radius) IClickable.Reach => (1.6f, 1.2f);

    protected override void RegisterInitializers()
    {
        RegisterInitializer(SaveDestroyedMapGuid);
        RegisterInitializer(DestroyWhenPlayerStayTime);
        RegisterInitializer(DropCurrencyOnDestroy);
        RegisterInitializer(GiveItemOnDestroy);
    }
}
