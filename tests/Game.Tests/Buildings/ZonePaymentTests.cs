/*
 * Checks that a hero who stands in a zone pays its price bit by bit, and that unfinished payments
 * are kept. Plot creates a zone with prices, a place in the saved amounts and a counter for
 * completions; PayingHero enters and leaves it while the purse lets time pass. Purse, saved
 * amounts and completions together show that nothing is lost or paid twice.
 */
using Engine.Scenes;
using Game.Controllers.Characters;
using Game.Models.GameZones;
using Game.Systems.Buildings;
using Game.Tests.Currencies;

namespace Game.Tests.Buildings;

/// <summary>A plot that costs 10 coins and 2 wood; the hero has 3 wood and as many coins as he finds.</summary>
public sealed class ZonePaymentTests : IDisposable
{
    private readonly Purse _purse = new();
    /// <summary>
    /// Paid amounts by plot and then by currency, written by the payment and read back by the test.
    /// </summary>
    private readonly Dictionary<string, Dictionary<string, long>> _saved = [];
    private readonly PayingHero _hero;
    private int _completions;

    public ZonePaymentTests()
    {
        _purse.Load();
        _hero = new PayingHero(_purse.Currencies);
        _hero.Initialize();
    }

    public void Dispose() => _purse.Dispose();

    [Fact]
    public void Standing_in_a_zone_pays_what_there_is_and_goes_on_with_new_finds()
    {
        var plot = Plot();
        _purse.Currencies.AddCurrency(_purse.Some("Coin", 4));
        _hero.Enter(plot);
        _purse.Play(4);
        Assert.Equal((0, 1, 0), (_purse["Coin"], _purse["Wood"], _completions));

        _purse.Currencies.AddCurrency(_purse.Some("Coin", 20));
        _purse.Play(4);
        // The plot still needed 6 of its 10 coins, so 14 of the 20 new ones remain.
        Assert.Equal((14, 1, 1), (_purse["Coin"], _purse["Wood"], _completions));
    }

    [Fact]
    public void What_was_paid_counts_on_the_next_visit()
    {
        _purse.Currencies.AddCurrency(_purse.Some("Coin", 10));
        var plot = Plot();
        _hero.Enter(plot);
        // Long enough to pay something, but too short to pay everything.
        _purse.Play(1.2);
        _hero.Leave(plot);
        _purse.Play(4);
        var (coins, wood) = (_saved["plot"]["Coin"], _saved["plot"]["Wood"]);
        Assert.InRange(coins, 1, 9);
        // Whatever left the purse must be found in the saved amounts.
        Assert.Equal((10 - coins, 3 - wood, 0), (_purse["Coin"], _purse["Wood"], _completions));

        var later = Plot(("Coin", coins), ("Wood", wood));
        _hero.Enter(later);
        _purse.Play(4);
        Assert.Equal((0, 1, 1), (_purse["Coin"], _purse["Wood"], _completions));
    }

    private ZonePayment Plot(params (string Currency, long Amount)[] paid)
    {
        var zone = new TriggerZone();
        _purse.Loop.Stage.Add(new SceneObject("zone") { Components = { zone } });
        var payment = new ZonePayment(zone, null, _purse.Currencies, _purse.Container.Get<ICharactersController>(),
            _purse.Container.Signals);
        // Earlier payments are entered before the prices, so that only the rest is asked for.
        foreach (var (currency, amount) in paid)
            payment.AddPaid(currency, amount);
        payment.SetPrices([_purse.Some("Coin", 10), _purse.Some("Wood", 2)], _saved, "plot");
        payment.Completed += () => _completions++;
        return payment;
    }
}
