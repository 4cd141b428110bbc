/*
 * Keeps the character template, piles, workshops and door of a lodge on its entity, where
 * ProductionTransporterBotAddedReactiveSystem reads them to spawn porters and assign their work.
 */
using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <summary>The house of a porter, who carries goods from piles to shops and workshops.</summary>
public class OcProductionTransporterBot : OcShopVisitorsHome
{
    public Template<CharacterView>? Character { get; init; }

    public IReadOnlyList<OcCollectionZone> CollectionZones { get; init; } = [];

    public IReadOnlyList<OcResourceConverter> ResourceConverter { get; init; } = [];

    /// <summary>
    /// Can change after creation: a hiring post replaces it with the spawn point of its own level
    /// view.
    /// </summary>
    public Transform? SpawnPoint { get; set; }

    public override void Init()
    {
        Entity.AddProductionResourcesTransportBot(this);
        if (Character is null)
            Log.Error("Init error character not set " + Object.Name, this);
    }

    public void SetSpawnPoint(Transform value) => SpawnPoint = value;
}
