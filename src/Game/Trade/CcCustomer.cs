using Game.Buildings;
using Game.Entities;
using Game.Units;
using Game.World;

namespace Game.Trade;

/// <summary>Base class of customers, who queue at a shop and pay at the head of the queue.</summary>
public abstract class CcCustomer : ObjectComponent, IBotRole
{
    private IReadOnlyList<ICharacterFormationProvider> _shops = [];

    /// <summary>Multiplier for the prices that this customer pays.</summary>
    public float PurchaseMult { get; set; } = 1;

    /// <summary>The customer's place in the queue, or null outside of it.</summary>
    public CharacterStockData? CharacterStockData { get; private set; }

    public Transform? SpawnPointTransform { get; private set; }

    /// <summary>The queue that the customer has chosen.</summary>
    public CharacterFormation? UsedCharacterFormation { get; private set; }

    /// <summary>The shop or cashier desk where the customer pays.</summary>
    public ICharacterFormationProvider? Shop { get; private set; }

    /// <summary>The zone of the shop where the customer queues: a click on the customer means the shop.</summary>
    public TriggerZone? ClickedZone =>
        CharacterStockData is null ? null : Shop?.Entity.Building.FindUsefulZone();

    /// <summary>Chooses the shop with the shortest queue.</summary>
    public void ChooseShop()
    {
        Shop = _shops.Where(HasFreePlace).MinBy(static shop => shop.GetCharacterFormationByMinOrder()!.Character.Count);
        if (Shop is not null)
            UsedCharacterFormation = Shop.GetCharacterFormationByMinOrder();
    }

    /// <summary>Takes a free place in the queue. If there is none, the customer chooses a shop again.</summary>
    public void TakePlace()
    {
        if (Shop is { Entity.Building.Level: > 0 } shop)
        {
            if (CharacterStockData is not null)
                return;

            if (UsedCharacterFormation?.GetFreeItem(out var index) is { } freePlace && index < shop.MaxQueueLength)
            {
                Occupy(freePlace);
                return;
            }
        }

        ChooseShop();
    }

    /// <summary>Moves to the next place in the queue, which has to be free.</summary>
    public void MoveUp(CharacterStockData nextPlace)
    {
        LeaveQueue();
        Occupy(nextPlace);
    }

    public void LeaveQueue()
    {
        UsedCharacterFormation?.FreeItem(Entity.CharacterView.Value);
        CharacterStockData = null;
    }

    protected void SetData(Transform spawnPoint, IReadOnlyList<ICharacterFormationProvider> shops)
    {
        SpawnPointTransform = spawnPoint;
        _shops = shops;
    }

    private static bool HasFreePlace(ICharacterFormationProvider shop)
    {
        if (shop is not SceneComponent component || !component.Exists()
            || shop is not { HasEntity: true, Entity.Building.Level: > 0 })
        {
            return false;
        }

        var queue = shop.GetCharacterFormationByMinOrder();
        return queue?.GetFreeItem(out var index) is not null && index < shop.MaxQueueLength;
    }

    private void Occupy(CharacterStockData queuePlace)
    {
        CharacterStockData = queuePlace;
        UsedCharacterFormation!.Add(Entity.CharacterView.Value, queuePlace);
    }
}
