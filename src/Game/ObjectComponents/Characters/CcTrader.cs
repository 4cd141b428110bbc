using Engine.Scenes;
using Game.Models.Formation;
using Game.ObjectComponents.Buildings;
using Game.Tasks.Actions.Trade;

namespace Game.ObjectComponents.Characters;

/// <summary>A customer of the stalls: he has a home, stalls that he may visit, and a place in a queue.</summary>
public class CcTrader : ObjectComponent
{
    private IReadOnlyList<OcTradeTent> _availableTradeTents = [];

    /// <summary>Knows what there is to buy.</summary>
    public TraderOrders Orders { get; private set; } = null!;

    public OcProductionTraderBot? Data { get; private set; }

    /// <summary>What he pays is multiplied by this.</summary>
    public float PurchaseMult { get; set; } = 1;

    /// <summary>His place in the queue.</summary>
    public CharacterStockData? CharacterStockData { get; private set; }

    public OcTradeTent? TradeTent { get; private set; }

    public Transform? SpawnPointTransform { get; private set; }

    /// <summary>The queue.</summary>
    public CharacterFormation? UsedCharacterFormation { get; private set; }

    public void Construct(TraderOrders orders) => Orders = orders;

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterTrader(this);
    }

    public void SetData(OcProductionTraderBot data, Transform spawnPoint, IReadOnlyList<OcTradeTent> tradeTents) =>
        (Data, SpawnPointTransform, _availableTradeTents) = (data, spawnPoint, tradeTents);

    /// <summary>Chooses the stall with the shortest queue.</summary>
    public void SetTradeTent()
    {
        TradeTent = GetMinOrderTradeTent(_availableTradeTents);
        if (TradeTent is not null)
            UsedCharacterFormation = TradeTent.GetCharacterFormationByMinOrder();
    }

    /// <summary>Takes a free place; without one he looks for another stall.</summary>
    public void TakePlace()
    {
        if (TradeTent is { Entity.BuildingView.BuildingView.Level: > 0 and var level } tent)
        {
            if (CharacterStockData is not null)
                return;
            if (UsedCharacterFormation?.GetFreeItem(out var index) is { } place && index < LongestQueue(tent, level))
            {
                Stand(place);
                return;
            }
        }

        SetTradeTent();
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

    private static OcTradeTent? GetMinOrderTradeTent(IEnumerable<OcTradeTent> tents) => tents
        .Where(static tent => tent.Exists() && tent is { HasEntity: true, Entity.BuildingView.BuildingView.Level: > 0 and var level }
            && tent.GetCharacterFormationByMinOrder()?.GetFreeItem(out var index) is not null
            && index < LongestQueue(tent, level))
        .MinBy(static tent => tent.GetCharacterFormationByMinOrder()!.Character.Count);

    private static int LongestQueue(OcTradeTent tent, int level) => tent.GetDataByBuildingLevel(level)?.MaximumQueueSize ?? 0;

    private void Stand(CharacterStockData place)
    {
        CharacterStockData = place;
        UsedCharacterFormation!.Add(Entity.CharacterView.Value, place);
    }
}
