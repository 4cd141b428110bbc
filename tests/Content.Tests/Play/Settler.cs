using System.Globalization;
using System.Numerics;
using Engine.Scenes;
using Game.Controllers.Currencies;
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

    /// <summary>Metres he could have gone while he stands at a pile.</summary>
    private const float Stop = 15;

    /// <summary>So much of a kind is enough for the next customers.</summary>
    private const int Plenty = 8;

    /// <summary>What he has stood on in vain, at which level of his.</summary>
    private readonly Dictionary<BuildingView, int> _refused = [];

    public int Level =>
        int.Parse(player.Screen<UiCastleProgressView>()?.TextLevel.Value ?? "1", CultureInfo.InvariantCulture);

    /// <summary>What he has paid into being.</summary>
    public int Purchases { get; private set; }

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
        if (Wait(() => building.Level > level || building.HasBuildProcess || building.HasUpgradeProcess, 12))
            Purchases++;
        else
            _refused[building] = Level;
    }

    /// <summary>One errand for a good or for money.</summary>
    public void Fetch(CurrencyAmount missing)
    {
        if (Pile(missing.Id) is { } pile && (AmountOf(pile) >= Math.Min(missing.Amount - player[missing.Id], Plenty) || Workshop(missing.Id) is null))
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
            Cut(missing);
        }
        else
        {
            Sell();
        }
    }

    private void Cut(CurrencyAmount wanted)
    {
        Diary.Add($"harvests {wanted.Id}");
        var before = player[wanted.Id];
        player.Harvest(wanted.Id, wanted.Amount, atMost: 40);
        if (player[wanted.Id] == before)
            player.Play(5);
    }

    private OcResourceConverter? Workshop(string good) => player.All<OcProductionCurrency>().Find(made =>
        made.Object.IsActiveInHierarchy && LevelOf(made) is > 0 and var level && made.ProduceValue(level)?.Id == good)?.ResourceConverter;

    private static int LevelOf(SceneComponent part) => part.Object.GetInParents<BuildingView>()?.Level ?? 0;

    /// <summary>While it works with what it has, there is other business.</summary>
    private void Supply(OcResourceConverter workshop)
    {
        var material = workshop.Stock.Room.FirstOrDefault();
        if (material is null || material.Amount <= workshop.Stock[material.Id].AccumulatedProgressAmount)
        {
            Sell();
        }
        else if (player[material.Id] < Math.Min(Load, material.Amount))
        {
            Fetch(new CurrencyAmount(material.Currency, material.Amount));
        }
        else
        {
            Go($"brings {material.Id}", workshop.DropTriggerZone!.Transform.Position);
            Wait(() => player[material.Id] == 0 || workshop.Stock[material.Id].IsFull, 6);
        }
    }

    /// <summary>Whatever brings most coins for its way: money that lies there, goods for the stalls, or a pile of them.</summary>
    public void Sell()
    {
        var stalls = player.All<OcTradeTent>().Where(static stall => stall.Object.IsActiveInHierarchy && LevelOf(stall) > 0).ToArray();
        var here = player.Hero.Transform.Position;
        var errands = Takings().Concat(Deliveries()).Concat(Purchases()).ToArray();
        if (errands.Length == 0)
        {
            Harvest();
            return;
        }

        var (why, zone, _) = errands.MaxBy(errand => errand.Worth / (Vector3.Distance(here, errand.Zone.Transform.Position) + Stop));
        Go(why, zone.Transform.Position);
        player.Play(2.5);

        IEnumerable<(string Why, TriggerZone Zone, double Worth)> Takings() =>
            from pile in Piles("RegularCoins")
            select ("collects RegularCoins", pile.CollectTriggerZone!, (double)AmountOf(pile));

        IEnumerable<(string Why, TriggerZone Zone, double Worth)> Deliveries() =>
            from stall in stalls
            let worth = stall.Stock.Room.Sum(room => Need(stall, room) * Math.Min(player[room.Id], room.Amount) * PriceOf(room.Id))
            where worth > WorthTheWay
            select ("sells", stall.CollectTriggerZone!, worth);

        IEnumerable<(string Why, TriggerZone Zone, double Worth)> Purchases() =>
            from stall in stalls
            from room in stall.Stock.Room
            where player[room.Id] < room.Amount
            from pile in Piles(room.Id)
            let amount = Math.Min(AmountOf(pile), room.Amount - player[room.Id])
            select ($"collects {room.Id}", pile.CollectTriggerZone!, Need(stall, room) * amount * PriceOf(room.Id) / 2);

        // Full shelves sell no faster.
        static double Need(OcTradeTent stall, CurrencyAmount room) =>
            room.Amount / (double)Math.Max(1, room.Amount + stall.Stock[room.Id].AccumulatedProgressAmount);

        void Harvest()
        {
            if (stalls.SelectMany(static stall => stall.Stock.Room).Where(room => room.Amount > Plenty && Grows(room.Id))
                .MaxBy(room => room.Amount * PriceOf(room.Id)) is { } wanted)
                Cut(new CurrencyAmount(wanted.Currency, player[wanted.Id] + wanted.Amount));
            else
                player.Play(3);
        }
    }

    private long PriceOf(string good) => player.Ask<ICurrencyController>().GetAmountWithUpgrade(good);

    /// <summary>He has it, or somebody makes it, or it grows.</summary>
    public bool CanGet(string currency) =>
        player[currency] >= WorthTheWay || Pile(currency) is not null || Workshop(currency) is not null || Grows(currency);

    private bool Grows(string currency) => player.All<InteractiveObject>().Exists(thing =>
        thing is { CanCollect: true, Object.IsActiveInHierarchy: true } && thing.CollectedCurrency?.Id == currency);

    private OcCollectionZone? Pile(string currency) => Piles(currency).MaxBy(AmountOf);

    private IEnumerable<OcCollectionZone> Piles(string currency) => player.All<OcCollectionZone>().Where(pile =>
        pile.Object.IsActiveInHierarchy && AmountOf(pile) > WorthTheWay
        && pile.StockZone!.StockFormation!.LootAnimations.Any(piece => piece.CurrencyAmount?.Id == currency));

    private static long AmountOf(OcCollectionZone pile) =>
        pile.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;

    private void Go(string why, Vector3 place)
    {
        Diary.Add(why);
        for (var tries = 0; !player.WalkTo(place, atMost: 12); tries++)
        {
            // Something may have come up on the way.
            Answer();
            if (tries == 3)
            {
                Diary.Add($"never got to {place}: {player.Situation}");
                return;
            }
        }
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
