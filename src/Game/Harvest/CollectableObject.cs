using Game.Entities;
using Game.World;

namespace Game.Harvest;

/// <summary>An object that the hero collects by standing next to it for a moment.</summary>
public sealed class CollectableObject : EntityPresent, IClickable
{
    public CpInit<SaveDestroyedMapGuidComponent, SaveDestroyedMapGuidValues> SaveDestroyedMapGuid { get; } = new();

    public CpInit<DestroyWhenPlayerStayTimeComponent, DestroyWhenPlayerStayTimeValues> DestroyWhenPlayerStayTime
    {
        get;
    } = new();

    public CpInit<DropItemOnDestroyComponent, DropItemOnDestroyValues> DropCurrencyOnDestroy { get; } = new();

    public CpInit<GiveItemOnDestroyComponent, GiveItemOnDestroyValues> GiveItemOnDestroy { get; } = new();

    SceneComponent IClickable.VisiblePart => this;

    /// <summary>High enough for a tool in its block, and for a chest with an open lid.</summary>
    (float Height, float Radius) IClickable.ClickArea => (1.6f, 1.2f);

    protected override void RegisterInitializers()
    {
        RegisterInitializer(SaveDestroyedMapGuid);
        RegisterInitializer(DestroyWhenPlayerStayTime);
        RegisterInitializer(DropCurrencyOnDestroy);
        RegisterInitializer(GiveItemOnDestroy);
    }
}
