using Game.Buildings;
using Game.Entities;

namespace Game.Trade;

/// <summary>
/// Somebody who pays at the head of a queue: he has a home, shops that he may visit, and a place in a queue.
/// </summary>
public abstract class CcCustomer : ObjectComponent, IVisitsShop
{
    private IReadOnlyList<ICharacterFormationProvider> _shops = [];

    /// <summary>What he pays is multiplied by this.</summary>
    public float PurchaseMult { get; set; } = 1;

    /// <summary>His place in the queue.</summary>
    public CharacterStockData? CharacterStockData { get; private set; }

    public Transform? SpawnPointTransform { get; private set; }

    /// <summary>The queue.</summary>
    public CharacterFormation? UsedCharacterFormation { get; private set; }

    /// <summary>Where he pays.</summary>
    public ICharacterFormationProvider? Shop { get; private set; }

    public BuildingView? VisitedShop => CharacterStockData is null ? null : Shop?.Entity.BuildingView.BuildingView;

    /// <summary>Chooses the shop with the shortest queue.</summary>
    public void ChooseShop()
    {
        Shop = _shops.Where(HasRoom).MinBy(static shop => shop.GetCharacterFormationByMinOrder()!.Character.Count);
        if (Shop is not null)
            UsedCharacterFormation = Shop.GetCharacterFormationByMinOrder();
    }

    /// <summary>Takes a free place; without one he looks for another shop.</summary>
    public void TakePlace()
    {
        if (Shop is { Entity.BuildingView.BuildingView.Level: > 0 } shop)
        {
            if (CharacterStockData is not null)
                return;
            if (UsedCharacterFormation?.GetFreeItem(out var index) is { } place && index < shop.LongestQueue)
            {
                Stand(place);
                return;
            }
        }

        ChooseShop();
    }

    /// <summary>Moves up if the place before his own is free.</summary>
    public void MoveUp(CharacterStockData ahead)
    {
        LeaveQueue();
        Stand(ahead);
    }

    public void LeaveQueue()
    {
        UsedCharacterFormation?.FreeItem(Entity.CharacterView.Value);
        CharacterStockData = null;
    }

    protected void SetData(Transform spawnPoint, IReadOnlyList<ICharacterFormationProvider> shops) =>
        (SpawnPointTransform, _shops) = (spawnPoint, shops);

    private static bool HasRoom(ICharacterFormationProvider shop) =>
        shop is SceneComponent component && component.Exists()
        && shop is { HasEntity: true, Entity.BuildingView.BuildingView.Level: > 0 }
        && shop.GetCharacterFormationByMinOrder()?.GetFreeItem(out var index) is not null && index < shop.LongestQueue;

    private void Stand(CharacterStockData place)
    {
        CharacterStockData = place;
        UsedCharacterFormation!.Add(Entity.CharacterView.Value, place);
    }
}
