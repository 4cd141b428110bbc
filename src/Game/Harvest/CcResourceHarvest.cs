using Game.Units;
using Game.Workshops;

namespace Game.Harvest;

/// <summary>A worker who harvests around his building and fills its stock.</summary>
public class CcResourceHarvest : CcCarrierBase
{
    private OcProductionResourcesBot? _dataProductionResourcesBot;
    private IProductionCurrencyAddedReactiveSystem _productionCurrencyAddedReactiveSystem = null!;

    /// <summary>Whether the worker can harvest objects that no path leads to, for example from the shore.</summary>
    public bool DisableCheckNavmeshForResources { get; init; }

    /// <summary>Whether the worker delivers his goods as material if his building is a workshop.</summary>
    public bool ShouldDropInConverter { get; init; }

    public OcCollectionZone? CollectionZone { get; private set; }

    /// <summary>Where the worker unloads his goods.</summary>
    public Transform? UnloadingPlace => Workshop?.DropTriggerZone?.Transform ?? CollectionZone?.StockZone?.Transform;

    /// <summary>Whether there is no space for the worker's goods.</summary>
    public bool IsStockFull => CollectionZone?.IsFull == true || Workshop?.Stock.SpaceLeft.Any() == false;

    private OcResourceConverter? Workshop =>
        ShouldDropInConverter && CollectionZone is { Entity.HasResourceConverter: true } collectionZone
            ? collectionZone.Entity.ResourceConverter.Data
            : null;

    public void Construct(IProductionCurrencyAddedReactiveSystem productionCurrencyAddedReactiveSystem) =>
        _productionCurrencyAddedReactiveSystem = productionCurrencyAddedReactiveSystem;

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterResourceHarvest(this);
    }

    public void SetData(OcProductionResourcesBot dataProductionResourcesBot, OcCollectionZone collectionZone)
    {
        _dataProductionResourcesBot = dataProductionResourcesBot;
        CollectionZone = collectionZone;
    }

    /// <summary>Called in every frame while the worker stands at the <see cref="UnloadingPlace"/>.</summary>
    public void Unload()
    {
        var worker = Entity.CharacterView.Value;
        if (Workshop is { } workshop)
            _productionCurrencyAddedReactiveSystem.DropFromStack(workshop, worker);
        else if (CollectionZone is { } collectionZone)
            worker.DropLootInStockZone(collectionZone, UiStorageErrorView);
    }

    /// <summary>
    /// The harvestable objects of the worker's building, grouped by place. Those of the first place have priority.
    /// </summary>
    public IReadOnlyList<IReadOnlyList<CollectedResource>> GetCollectedResources() =>
        _dataProductionResourcesBot?.GetCollectedResources() ?? [];

    /// <summary>Returns the nearest object that the worker can harvest, in the first place that has one.</summary>
    public CollectedResource? ChooseResource() => GetCollectedResources()
        .Select(place => CharactersHelper.GetNearestTarget(Transform.Position, place, CanHarvest))
        .FirstOrDefault(static resource => resource is not null);

    private bool CanHarvest(CollectedResource resource) =>
        resource is { CanCollect: true, IsInteractiveObjectVariableActive: false }
        && MayCarry(resource.CollectedCurrency?.Id ?? "")
        && (DisableCheckNavmeshForResources || CharactersHelper.HasPath(Transform.Position, resource.Transform.Position,
            CharactersHelper.GetPathMaskWalkable));
}
