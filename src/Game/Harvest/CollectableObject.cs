using Game.Entities;

namespace Game.Harvest;

/// <summary>Something that the hero collects by standing next to it for a moment.</summary>
public sealed class CollectableObject : EntityPresent
{
    public CpInit<SaveDestroyedMapGuidComponent, SaveDestroyedMapGuidValues> SaveDestroyedMapGuid { get; } = new();

    public CpInit<DestroyWhenPlayerStayTimeComponent, DestroyWhenPlayerStayTimeValues> DestroyWhenPlayerStayTime
    {
        get;
    } = new();

    public CpInit<DropItemOnDestroyComponent, DropItemOnDestroyValues> DropCurrencyOnDestroy { get; } = new();

    public CpInit<GiveItemOnDestroyComponent, GiveItemOnDestroyValues> GiveItemOnDestroy { get; } = new();

    protected override void RegisterInitializers()
    {
        RegisterInitializer(SaveDestroyedMapGuid);
        RegisterInitializer(DestroyWhenPlayerStayTime);
        RegisterInitializer(DropCurrencyOnDestroy);
        RegisterInitializer(GiveItemOnDestroy);
    }
}
