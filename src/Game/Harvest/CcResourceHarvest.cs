using Game.Units;
using Game.Workshops;

namespace Game.Harvest;

/// <summary>A worker who harvests around his hut and piles it up in front.</summary>
public class CcResourceHarvest : CcCarrierBase
{
    private OcProductionResourcesBot? _dataProductionResourcesBot;

    /// <summary>Strikes from the shore at what no way leads to.</summary>
    public bool DisableCheckNavmeshForResources { get; init; }

    public OcCollectionZone? CollectionZone { get; private set; }

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterResourceHarvest(this);
    }

    public void SetData(OcProductionResourcesBot dataProductionResourcesBot, OcCollectionZone collectionZone) =>
        (_dataProductionResourcesBot, CollectionZone) = (dataProductionResourcesBot, collectionZone);

    /// <summary>By place; those of the first place are harvested first.</summary>
    public IReadOnlyList<IReadOnlyList<CollectedResource>> GetCollectedResources() =>
        _dataProductionResourcesBot?.GetCollectedResources() ?? [];

    /// <summary>The nearest thing of the first place that has one which he can reach.</summary>
    public CollectedResource? ChooseResource() => GetCollectedResources()
        .Select(place => CharactersHelper.GetNearestTarget(Transform.Position, place, CanHarvest))
        .FirstOrDefault(static found => found is not null);

    private bool CanHarvest(CollectedResource resource) =>
        resource is { CanCollect: true, IsInteractiveObjectVariableActive: false }
        && MayCarry(resource.CollectedCurrency?.Id ?? "")
        && (DisableCheckNavmeshForResources || CharactersHelper.HasPath(Transform.Position, resource.Transform.Position,
            CharactersHelper.GetPathMaskWalkable));
}
