using Game.Buildings;
using Game.Entities;

namespace Game.Trade;

/// <summary>Hands goods and change to the customers of one queue, for good.</summary>
public class CcSeller : ObjectComponent, IVisitsShop
{
    /// <summary>Of his body: by it a shop knows that somebody serves.</summary>
    public const string Tag = "Seller";

    private IReadOnlyList<ICharacterFormationProvider> _availableShops = [];

    /// <summary>Where he serves.</summary>
    public ICharacterFormationProvider? CharacterFormationProvider { get; private set; }

    /// <summary>The queue that he serves.</summary>
    public CharacterFormation? CharacterFormation { get; private set; }

    public BuildingView? VisitedShop => CharacterFormationProvider?.Entity.BuildingView.BuildingView;

    public override void Init() => Entity.AddCharacterSeller(this);

    public void OnBotCreate(IEnumerable<OcTradeTent> tradeTents, IEnumerable<OcCashier> cashiers) =>
        _availableShops = [.. tradeTents, .. cashiers];

    /// <summary>Takes the first open queue that nobody serves; none if there isn't any yet.</summary>
    public void SetWithoutSeller()
    {
        foreach (var shop in _availableShops.Where(static shop =>
                     shop is { HasEntity: true, Entity.BuildingView.BuildingView.Level: > 0 }))
        {
            if (shop.GetAvailableCharacterFormations().FirstOrDefault(static queue => queue.Seller is null) is not { } queue)
                continue;
            (CharacterFormationProvider, CharacterFormation) = (shop, queue);
            queue.SetSeller(this);
            return;
        }
    }
}
