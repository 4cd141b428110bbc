using Game.Buildings;
using Game.Entities;
using Game.Units;
using Game.World;

namespace Game.Trade;

/// <summary>A seller, who permanently serves the customers of one queue.</summary>
public class CcSeller : ObjectComponent, IBotRole
{
    /// <summary>Tag of sellers, which the trigger zones of shops react to.</summary>
    public const string Tag = "Seller";

    private IReadOnlyList<ICharacterFormationProvider> _availableShops = [];

    /// <summary>The shop in which the seller works.</summary>
    public ICharacterFormationProvider? CharacterFormationProvider { get; private set; }

    /// <summary>The queue that the seller serves.</summary>
    public CharacterFormation? CharacterFormation { get; private set; }

    /// <summary>The zone of the seller's shop: a click on the seller means the shop.</summary>
    public TriggerZone? ClickedZone => CharacterFormationProvider?.Entity.Building.FindUsefulZone();

    public override void Init() => Entity.AddCharacterSeller(this);

    public void OnBotCreate(IEnumerable<OcTradeTent> tradeTents, IEnumerable<OcCashier> cashiers) =>
        _availableShops = [.. tradeTents, .. cashiers];

    /// <summary>Takes over the first open queue without a seller. Does nothing if there is none yet.</summary>
    public void SetWithoutSeller()
    {
        foreach (var shop in _availableShops.Where(static shop =>
                     shop is { HasEntity: true, Entity.Building.Level: > 0 }))
        {
            var freeQueue = shop.GetAvailableCharacterFormations().FirstOrDefault(static queue => queue.Seller is null);
            if (freeQueue is null)
                continue;

            CharacterFormationProvider = shop;
            CharacterFormation = freeQueue;
            freeQueue.SetSeller(this);
            return;
        }
    }
}
