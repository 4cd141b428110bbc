using System.Globalization;
using System.Numerics;
using Engine.Scenes;
using Game.Models.Buildings;
using Game.Models.Currency;
using Game.Models.GameZones;
using Game.ObjectComponents.Buildings;
using Game.UiViews;

namespace Content.Tests.Play;

/// <summary>
/// Builds his holm by himself: he buys the cheapest thing that is offered, and harvests, sells and collects until he can.
/// All he uses is the stick and the buttons that light up for him.
/// </summary>
public sealed class Settler(HomePlayer player)
{
    /// <summary>Piles below that aren't worth the way.</summary>
    private const int WorthTheWay = 5;

    /// <summary>What he brings to a workshop.</summary>
    private const int Load = 20;

    /// <summary>So much of a kind is enough for the next customers.</summary>
    private const int Plenty = 8;

    /// <summary>What he has stood on in vain, at which level of his.</summary>
    private readonly Dictionary<BuildingView, int> _refused = [];

    public int Level =>
        int.Parse(player.Screen<UiCastleProgressView>()?.TextLevel.Value ?? "1", CultureInfo.InvariantCulture);

    /// <summary>What he has done, for whoever wants to know where he got stuck.</summary>
    public List<string> Diary { get; } = [];

    /// <summary>One errand.</summary>
    /// <param name="wanted">The building that he is after; otherwise he buys whatever is cheapest.</param>
    public void Work(string? wanted = null)
    {
        Answer();
        if (player.Has("PickupAxe"))
        {
            Go("takes the axe", player.Thing("PickupAxe") + new Vector3(0, 0, -1.4f));
            player.Play(3);
            return;
        }

        var offers = Offers().Where(offer => offer.Prices.All(CanPay)).ToArray();
        if (offers.Length == 0)
        {
            // Somebody still builds.
            player.Play(2);
            return;
        }

        var (building, zone, prices) = offers.OrderByDescending(offer => offer.Building.BuildingData.Id == wanted)
            .ThenBy(static offer => offer.Prices.Sum(Effort)).First();
        if (prices.FirstOrDefault(price => player[price.Id] < price.Amount) is { } missing)
            Fetch(missing);
        else
            Buy(building, zone);

        bool CanPay(CurrencyAmount price) =>
            price.Id == "RegularCoins" || player[price.Id] >= price.Amount || CanGet(price.Id);
    }

    /// <summary>Works until he has reached the level.</summary>
    public void Reach(int level, double atMost)
    {
        var end = player.Now + atMost;
        while (Level < level)
        {
            Work();
            if (player.Now > end)
            {
                var last = string.Join(", ", Diary.TakeLast(12));
                throw new TimeoutException($"Level {Level} after {atMost} s. At last he {last}");
            }
        }
    }

    private static float Effort(CurrencyAmount price) => price.Id == "RegularCoins" ? price.Amount : 3 * price.Amount;

    private IEnumerable<(BuildingView Building, TriggerZone Zone, IReadOnlyList<CurrencyAmount> Prices)> Offers() =>
        from zone in player.All<TriggerZone>()
        where zone.Object is { IsActiveInHierarchy: true, Name: "Build zone" or "Upgrade zone" }
        let building = zone.Object.GetInParents<BuildingView>()
        where building is not null && _refused.GetValueOrDefault(building) != Level
        select (building, zone, building.Level == 0
            ? building.BuildingData.PricesBuild
            : building.UpgradeData!.GetDataForLevel(building.Level).UpgradePrices);

    private void Buy(BuildingView building, TriggerZone zone)
    {
        var level = building.Level;
        Go($"pays {building.BuildingData.Id} {level + 1}", zone.Transform.Position);
        if (!Wait(() => building.Level > level || building.HasBuildProcess || building.HasUpgradeProcess, 12))
            _refused[building] = Level;
    }

    /// <summary>One errand for a good or for money.</summary>
    public void Fetch(CurrencyAmount missing)
    {
        if (Pile(missing.Id) is { } pile)
        {
            Go($"collects {missing.Id}", pile.CollectTriggerZone!.Transform.Position);
            Wait(() => pile.StockZone!.StockFormation!.GetSumCurrencyAmountsFromLootAnimations() == 0, 6);
        }
        else if (Workshop(missing.Id) is { } workshop)
        {
            Supply(workshop);
        }
        else if (missing.Id != "RegularCoins")
        {
            Diary.Add($"harvests {missing.Id}");
            var before = player[missing.Id];
            player.Harvest(missing.Id, missing.Amount, atMost: 40);
            if (player[missing.Id] == before)
                player.Play(5);
        }
        else
        {
            Sell();
        }
    }

    private OcResourceConverter? Workshop(string good) => player.All<OcProductionCurrency>().Find(made =>
        made.Object.IsActiveInHierarchy && LevelOf(made) is > 0 and var level && made.ProduceValue(level)?.Id == good)?.ResourceConverter;

    private static int LevelOf(SceneComponent part) => part.Object.GetInParents<BuildingView>()?.Level ?? 0;

    private void Supply(OcResourceConverter workshop)
    {
        var material = workshop.GetDataByBuildingLevel(LevelOf(workshop))!.RequiredCurrency[0].RequiredCurrency;
        if (player[material.Id] < Load && (Pile(material.Id) is not null || player[material.Id] < WorthTheWay))
        {
            Fetch(new CurrencyAmount(material.Currency, Load));
            return;
        }

        Go($"brings {material.Id}", workshop.DropTriggerZone!.Transform.Position);
        player.Play(10);
    }

    /// <summary>Customers want a bit of everything: he brings what there is least of.</summary>
    private void Sell()
    {
        var stall = player.All<OcTradeTent>().First(static tent => tent.Object.IsActiveInHierarchy);
        var scarce = stall.Stock.Room.Where(room => CanGet(room.Id))
            .MinBy(room => stall.Stock[room.Id].AccumulatedProgressAmount);
        if (scarce is null || stall.Stock[scarce.Id].AccumulatedProgressAmount > Plenty)
        {
            player.Play(3);
        }
        else if (player[scarce.Id] < WorthTheWay)
        {
            Fetch(new CurrencyAmount(scarce.Currency, Math.Min(scarce.Amount, 25)));
        }
        else
        {
            Go("sells", stall.CollectTriggerZone!.Transform.Position);
            player.Play(4);
        }
    }

    /// <summary>He has it, or somebody makes it, or it grows.</summary>
    public bool CanGet(string currency) => player[currency] >= WorthTheWay || Pile(currency) is not null || Workshop(currency) is not null
        || player.All<InteractiveObject>().Exists(thing => thing is { CanCollect: true, Object.IsActiveInHierarchy: true }
            && thing.CollectedCurrency?.Id == currency);

    private OcCollectionZone? Pile(string currency) => player.All<OcCollectionZone>().Find(pile =>
        pile.Object.IsActiveInHierarchy && pile.StockZone?.StockFormation is { } stock
        && stock.GetSumCurrencyAmountsFromLootAnimations() > WorthTheWay
        && stock.LootAnimations.Any(piece => piece.CurrencyAmount?.Id == currency));

    private void Go(string why, Vector3 place)
    {
        Diary.Add(why);
        player.WalkTo(place);
    }

    private bool Wait(Func<bool> isDone, double atMost)
    {
        for (var waited = 0.0; waited < atMost; waited += 0.5)
        {
            if (isDone())
                return true;
            Answer();
            player.Play(0.5);
        }

        return false;
    }

    /// <summary>Presses the button that every popup offers him.</summary>
    public void Answer()
    {
        while (player.Answer())
            player.Play(0.5);
    }
}
