using System.Globalization;
using Game.Buildings;
using Game.Tables;
using Game.UiViews;
using Game.Workshops;
using Game.World;

namespace Content.Tests.Play;

/// <summary>
/// Simulates a player who develops the home island by himself: he buys the cheapest building that is offered, and harvests,
/// sells and collects until he can pay for it. He uses only the stick and the buttons that light up.
/// </summary>
public sealed class Settler(HomePlayer player)
{
    /// <summary>Amount of material that he brings to a workshop.</summary>
    private const int MaterialAmount = 20;

    /// <summary>Seconds until he tries again to buy a building that he couldn't pay for.</summary>
    private const double RetrySeconds = 10 * 60;

    private readonly Trade _trade = new(player);

    /// <summary>Buildings that he couldn't pay for, with the time of the next attempt.</summary>
    private readonly Dictionary<BuildingView, double> _refused = [];

    public int Level => player.Screen<UiCastleProgressView>() is { } shown
        ? int.Parse((shown.MaxLevelRoot.Active ? shown.TextMaxLevel : shown.TextLevel).Value, CultureInfo.InvariantCulture)
        : 1;

    /// <summary>Whether he lacks nothing, and buys whatever is nearest.</summary>
    public bool IsRich { get; init; }

    /// <summary>Number of building levels that he has paid for.</summary>
    public int Purchases { get; private set; }

    /// <summary>Whether there is anything to build.</summary>
    public bool HasPlans => Offers().Any();

    /// <summary>Everything that he has done, for failure messages.</summary>
    public List<string> Diary { get; } = [];

    /// <summary>Does one errand.</summary>
    /// <param name="wanted">Id of the building that he should buy. If null, he buys the cheapest one.</param>
    public void Work(string? wanted = null)
    {
        if (!Build(wanted))
            Sell();
    }

    /// <inheritdoc cref="Work"/>
    /// <returns>False if nothing can be built at the moment.</returns>
    public bool Build(string? wanted = null)
    {
        player.CloseAllMessages();
        if (player.Has("PickupAxe"))
        {
            Go("takes the axe", player.PositionOf("PickupAxe") + new Vector3(0, 0, -1.4f));
            player.Play(3);
            return true;
        }

        var offers = Offers().Where(offer => offer.Prices.All(CanPay)).ToArray();
        if (offers.Length == 0)
            return false;

        var (building, zone, prices) = offers
            .OrderByDescending(offer => offer.Building.BuildingData.Id == wanted)
            .ThenBy(offer => IsRich ? Distance(offer.Zone) : offer.Prices.Sum(Effort))
            .First();
        if (prices.FirstOrDefault(price => player[price.Id] < price.Amount) is { } missing)
            Fetch(missing);
        else
            Buy(building, zone);
        return true;

        bool CanPay(CurrencyAmount price) =>
            price.Id == "RegularCoins" || player[price.Id] >= price.Amount || CanGet(price.Id);
    }

    /// <summary>Works until the player has reached the level.</summary>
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

    private float Distance(TriggerZone zone) =>
        Vector3.Distance(player.Hero.Transform.Position, zone.Transform.Position);

    private static float Effort(CurrencyAmount price) => price.Id == "RegularCoins" ? price.Amount : 3 * price.Amount;

    private IEnumerable<(BuildingView Building, TriggerZone Zone, IReadOnlyList<CurrencyAmount> Prices)> Offers() =>
        from zone in player.All<TriggerZone>()
        where zone.Object is { IsActiveInHierarchy: true, Name: "Build zone" or "Upgrade zone" }
        let building = zone.Object.GetInParents<BuildingView>()
        where building is not null && _refused.GetValueOrDefault(building) <= player.Now
        select (building, zone, HomePlayer.PricesOf(building));

    private void Buy(BuildingView building, TriggerZone zone)
    {
        var level = building.Level;

        // A trigger zone that appears under his feet doesn't react until he enters it again.
        if (Distance(zone) < 2)
            Go("steps aside", zone.Transform.Position - new Vector3(0, 0, 3));
        Go($"pays {building.BuildingData.Id} {level + 1}", zone.Transform.Position);

        // The payment waits while the camera shows something else.
        if (Wait(HasPaid, 30))
        {
            Purchases++;
            return;
        }

        Diary.Add($"gets nothing there: {player.Situation}");
        _refused[building] = player.Now + RetrySeconds;

        bool HasPaid() => building.Level > level || building.HasBuildProcess || building.HasUpgradeProcess;
    }

    /// <summary>Does one errand for a good or for coins.</summary>
    public void Fetch(CurrencyAmount missing)
    {
        var pile = _trade.Pile(missing.Id);
        var workshop = Workshop(missing.Id);
        if (missing.Id == "RegularCoins")
        {
            Sell();
        }
        else if (pile is not null && (workshop is null || IsWorthCollecting(pile)))
        {
            Go($"collects {missing.Id}", pile.CollectTriggerZone!.Transform.Position);
            Wait(() => Trade.AmountOf(pile) == 0, 6);
        }
        else if (workshop is not null)
        {
            Supply(workshop, missing.Id);
        }
        else
        {
            Harvest(missing);
        }

        bool IsWorthCollecting(OcCollectionZone goods) => goods.IsFull
            || Trade.AmountOf(goods) >= Math.Min(missing.Amount - player[missing.Id], Trade.Plenty);
    }

    private void Harvest(CurrencyAmount wanted)
    {
        Diary.Add($"harvests {wanted.Id}");
        var before = player[wanted.Id];
        player.Harvest(wanted.Id, wanted.Amount, atMost: 40);
        if (player[wanted.Id] == before)
            player.Play(5);
    }

    private OcResourceConverter? Workshop(string good) => player.All<OcProductionCurrency>().Find(production =>
        production.Object.IsActiveInHierarchy && Trade.LevelOf(production) is > 0 and var level
        && production.ProduceValue(level)?.Id == good)?.ResourceConverter;

    /// <summary>Brings material to a workshop. While it has enough, does something else.</summary>
    private void Supply(OcResourceConverter workshop, string product)
    {
        var material = workshop.Stock.SpaceLeft.FirstOrDefault();
        if (material is null || material.Amount <= workshop.Stock[material.Id].AccumulatedProgressAmount)
        {
            Sell(kept: product);
        }
        else if (player[material.Id] < Math.Min(MaterialAmount, material.Amount))
        {
            Fetch(new CurrencyAmount(material.Currency, material.Amount));
        }
        else
        {
            Go($"brings {material.Id}", workshop.DropTriggerZone!.Transform.Position);
            Wait(() => player[material.Id] == 0 || workshop.Stock[material.Id].IsFull, 6);
        }
    }

    /// <summary>Does the errand that brings the most coins for its distance.</summary>
    /// <param name="kept">A good that he needs himself, so no shop may get it.</param>
    public void Sell(string? kept = null)
    {
        if (_trade.BestErrand(kept) is { } errand)
        {
            Go(errand.Why, errand.Zone.Transform.Position);
            player.DeliverTo(errand.Zone.Transform.Position);
        }
        else if (_trade.BestHarvest() is { } wanted)
        {
            Harvest(new CurrencyAmount(wanted.Currency, player[wanted.Id] + wanted.Amount));
        }
        else
        {
            player.Play(3);
        }
    }

    /// <summary>Empties the nearest full pile so that work there can continue, even if another errand would bring more.</summary>
    public void EmptyFullPile()
    {
        var fullPile = player.All<OcCollectionZone>()
            .Where(static pile => pile is { IsFull: true, Object.IsActiveInHierarchy: true })
            .MinBy(pile => Distance(pile.CollectTriggerZone!));
        if (fullPile is null)
            return;

        Go($"empties {fullPile.Object.Name}", fullPile.CollectTriggerZone!.Transform.Position);
        Wait(() => !fullPile.IsFull, 4);
    }

    /// <summary>Whether he has the good, or can have it made or harvest it.</summary>
    public bool CanGet(string currency) => player[currency] >= Trade.WorthTheWay || _trade.Pile(currency) is not null
        || Workshop(currency) is not null || _trade.Grows(currency);

    private void Go(string why, Vector3 place)
    {
        Diary.Add(why);
        for (var tries = 0; !player.WalkTo(place, atMost: 12); tries++)
        {
            // A message may have interrupted the walk.
            player.CloseAllMessages();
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

            player.CloseAllMessages();
            player.Play(0.5);
        }

        return false;
    }
}
