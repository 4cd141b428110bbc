using Game.Units;
using Game.Workshops;

namespace Game.Harvest;

/// <summary>A worker who harvests around his building and fills its stock.</summary>
public class CcResourceHarvest : CcCarrierBase
{
    private OcProductionResourcesBot? _dataProductionResourcesBot;

    /// <summary>Whether he can harvest objects that no path leads to, for example from the shore.</summary>
    public bool DisableCheckNavmeshForResources { get; init; }

    public OcCollectionZone? CollectionZone { get; private set; }

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterResourceHarvest(this);
    }

    public void SetData(OcProductionResourcesBot dataProductionResourcesBot, OcCollectionZone collectionZone) =>
        (_dataProductionResourcesBot, CollectionZone) = (dataProductionResourcesBot, collectionZone);

    /// <summary>The harvestable objects of his building, grouped by place. Those of the first place have priority.</summary>
    public IReadOnlyList<IReadOnlyList<CollectedResource>> GetCollectedResources() =>
        _dataProductionResourcesBot?.GetCollectedResources() ?? [];

    /// <summary>Returns the nearest object that he can harvest, in the first place that has one.</summary>
    public CollectedResource? ChooseResource() => GetCollectedResources()
        .Select(place => CharactersHelper.GetNearestTarget(Transform.Position, place, CanHarvest))
        .FirstOrDefault(static found => found is not null);

    private bool CanHarvest(CollectedResource resource) =>
        resource is { CanCollect: true, IsInteractiveObjectVariableActive: false }
        && MayCarry(resource.CollectedCurrency?.Id ?? "")
        && (DisableCheckNavmeshForResources || CharactersHelper.HasPath(Transform.Position, resource.Transform.Position,
            CharactersHelper.GetPathMaskWalkable));
}
