/*
 * Checks how HeroDelivery moves wood from the hero to a price, a stock, a shop or a sale while he
 * stands there. Each test gets a receiver from AddReceiver, together with a function that counts
 * what has arrived, since each kind of place records this elsewhere. Delivery.Begin and
 * Delivery.End stand for the hero's arrival and departure, and nothing moves until the world is
 * played. The constructor has to load the world first, because the expected sums include the 3
 * pieces of wood that he starts with.
 */
using Game.Buildings;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Tests.Tables;
using Game.Trade;
using Game.Workshops;
using Game.World;

namespace Game.Tests.Goods;

/// <summary>
/// Uses several kinds of places that need ten pieces of wood, and one that buys any amount. The hero has three pieces.
/// </summary>
public sealed class HeroDeliveryTests : IDisposable
{
    private readonly CurrencyWorld _world = new();
    /// <summary>
    /// Paid amounts by the id of the price and then by currency. All prices of a test share it, as
    /// they would share a saved game.
    /// </summary>
    private readonly Dictionary<string, Dictionary<string, long>> _saved = [];

    public HeroDeliveryTests() => _world.Load();

    /// <summary>
    /// Kinds that AddReceiver understands; each one runs through every test that uses this list.
    /// </summary>
    public static TheoryData<string> Places => ["price", "stock", "shop", "sale"];

    private HeroDelivery Delivery => _world.Container.Get<HeroDelivery>();

    public void Dispose() => _world.Dispose();

    [Theory]
    [MemberData(nameof(Places))]
    public void The_hero_may_leave_and_come_back_with_more_goods(string kind)
    {
        var (receiver, getReceived) = AddReceiver(kind);
        Earn("Wood", 3);

        Delivery.Begin(receiver);
        _world.Play(0.8);
        Delivery.End(receiver);
        // Gives goods that are still on their way time to land. The sum of 6 then shows that none
        // were lost or counted twice, however many had left.
        _world.Play(4);
        Assert.Equal(6, _world.GetBalance("Wood") + getReceived());

        // A price takes its goods bit by bit, so 0.8 seconds must pay something, but not all 6.
        if (receiver.IsPrice)
            Assert.InRange(getReceived(), 1, 5);

        Delivery.Begin(receiver);
        _world.Play(4);
        Assert.Equal(0, _world.GetBalance("Wood"));
        Assert.Equal(6, getReceived());

        // The hero hasn't left, so the delivery has to resume by itself. With 26 pieces in total,
        // the sale takes them all, while the others stop at 10 and leave him 16.
        Earn("Wood", 20);
        _world.Play(9);
        var expected = kind == "sale" ? 26 : 10;
        Assert.Equal(expected, getReceived());
        Assert.Equal(26 - expected, _world.GetBalance("Wood"));
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void Goods_that_are_spent_elsewhere_during_a_delivery_are_not_paid_twice(string kind)
    {
        var (receiver, getReceived) = AddReceiver(kind);
        Earn("Wood", 7);
        Delivery.Begin(receiver);
        _world.Play(0.1);
        // He has 3 + 7 = 10 pieces and spends 8, so exactly 2 may arrive, even if more were chosen
        // for delivery in the first 0.1 seconds.
        _world.Currencies.SpendCurrency(_world.Amount("Wood", 8));
        _world.Play(5);

        Assert.Equal(0, _world.GetBalance("Wood"));
        Assert.Equal(2, getReceived());
    }

    [Fact]
    public void The_hero_pays_one_price_at_a_time_and_then_the_next()
    {
        var (firstPrice, getPaid) = AddReceiver("price");
        var (secondPrice, getPaidSecond) = AddReceiver("price");
        Earn("Wood", 12);
        Delivery.Begin(firstPrice);
        // The second price has to wait, although he stands at both. Of his 15 pieces, the first
        // takes 10 and the second gets the remaining 5.
        Delivery.Begin(secondPrice);
        _world.Play(1);
        Assert.InRange(getPaid(), 1, 10);
        Assert.Equal(0, getPaidSecond());

        _world.Play(5);
        Assert.Equal(10, getPaid());
        Assert.Equal(5, getPaidSecond());
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void The_hero_gives_all_that_he_has_whatever_his_mission_costs(string kind)
    {
        // Only a price uses these costs. It also asks for coins, which he doesn't have, and this
        // must not hold back the wood.
        var (receiver, getReceived) = AddReceiver(kind, _world.Amount("Wood", 10), _world.Amount("Coin", 2));
        _world.Container.Get<GoodsForTask>().SetRequired([_world.Amount("Wood", 5), _world.Amount("Coin", 90)]);
        Delivery.Begin(receiver);
        // Long enough even for places that hold back required goods during a short stay, as the
        // next test shows.
        _world.Play(8);

        Assert.Equal(0, _world.GetBalance("Wood"));
        Assert.Equal(3, getReceived());
    }

    [Theory]
    [InlineData("stock")]
    [InlineData("shop")]
    [InlineData("sale")]
    public void Goods_that_the_mission_requires_are_only_sold_if_the_hero_stays(string kind)
    {
        var (receiver, getReceived) = AddReceiver(kind);
        _world.Container.Get<GoodsForTask>().SetRequired([_world.Amount("Wood", 5)]);
        // He now has 8 pieces: 5 for the mission and 3 to spare.
        Earn("Wood", 5);

        // After a short stay, he has only given the goods that the mission doesn't need.
        for (var visits = 0; visits < 2; visits++)
        {
            Delivery.Begin(receiver);
            _world.Play(2.5);
            Delivery.End(receiver);
            _world.Play(2);
            Assert.Equal(5, _world.GetBalance("Wood"));
            Assert.Equal(3, getReceived());
        }

        // Nothing more is taken while a window is open.
        Delivery.Begin(receiver);
        var window = AddWindow();
        _world.Play(9);
        Assert.Equal(5, _world.GetBalance("Wood"));
        Assert.Equal(3, getReceived());

        // Once the window is gone, the same stay continues without another Begin, and the 5
        // required pieces follow. All 8 fit into the capacity of 10.
        window.Destroy();
        _world.Play(9);
        Assert.Equal(0, _world.GetBalance("Wood"));
        Assert.Equal(8, getReceived());
    }

    [Fact]
    public void A_payment_waits_behind_a_window()
    {
        var (price, getPaid) = AddReceiver("price");
        Earn("Wood", 10);
        Delivery.Begin(price);
        _world.Play(0.8);
        var window = AddWindow();
        // Read before any time passes behind the window, so the payment has to stop at once and
        // not only after a few more pieces.
        var paidBefore = getPaid();
        _world.Play(5);
        Assert.Equal(paidBefore, getPaid());

        window.Destroy();
        _world.Play(5);
        Assert.Equal(10, getPaid());
    }

    private void Earn(string currency, long amount) => _world.Currencies.AddCurrency(_world.Amount(currency, amount));

    /// <summary>
    /// The FocusScope is all that makes this object count as an open window; destroying the object
    /// closes it.
    /// </summary>
    private SceneObject AddWindow() =>
        _world.Loop.Stage.Add(new SceneObject("window") { Components = { new FocusScope() } });

    /// <summary>Returns a place that takes goods, and a function that tells how many it has received.</summary>
    private (IGoodsReceiver Receiver, Func<long> GetReceived) AddReceiver(string kind, params CurrencyAmount[] costs) =>
        kind switch
        {
            "price" => AddPrice(costs.Length > 0 ? costs : [_world.Amount("Wood", 10)]),
            "sale" => AddSale(),
            _ => AddStock(isShop: kind == "shop"),
        };

    private (IGoodsReceiver Receiver, Func<long> GetReceived) AddPrice(CurrencyAmount[] costs)
    {
        var zone = new TriggerZone();
        _world.Loop.Stage.Add(new SceneObject("zone") { Components = { zone } });

        // The count is read before the entry is added, which gives each price an id of its own:
        // "plot 0", then "plot 1".
        var guid = $"plot {_saved.Count}";
        _saved[guid] = [];
        var price = new PriceProgress(zone.Transform, zone, sign: null, _world.Currencies, _world.Container.Signals);
        price.SetPrices(costs, _saved, guid);
        // Reads the saved progress itself, so the tests also prove that payments are recorded
        // there. Without an entry for wood, nothing has been paid yet.
        return (price, () => _saved[guid].GetValueOrDefault("Wood"));
    }

    /// <summary>Adds a building that buys any amount of wood, for two coins each.</summary>
    private (IGoodsReceiver Receiver, Func<long> GetReceived) AddSale()
    {
        var table = new ResDisposeData();
        // The building below has level 1, just enough for SellFromLevel.
        table.ResDisposeTableData.Add(
            new ResDisposeScheme { ResourceDisposeCur = "Wood", CurrencyExchange = "Coin", SellFromLevel = 1 });
        _world.Loop.Module<Assets>().With(table);

        var levelView = new LevelView();
        var scales = new BuildingView
        {
            BuildingData = new BuildingData { Name = "Scales" },
            LevelView = levelView,
            Level = 1,
        };
        _world.Loop.Stage.Add(new SceneObject("scales") { Components = { scales, levelView } });

        var prices = Fake.For<IRewardProvider>((nameof(IRewardProvider.GetSellPrice), 2L));
        var sale = new ResourceSale(scales, _world.Container.Get<GameData>(), _world.Loop, _world.Currencies,
            _world.CounterFlights, prices);
        // Counts wood by its proceeds: 6 coins mean 3 pieces. This holds only while the hero
        // starts without coins and earns none elsewhere.
        return (sale, () => _world.GetBalance("Coin") / 2);
    }

    private (IGoodsReceiver Receiver, Func<long> GetReceived) AddStock(bool isShop)
    {
        var stock = new Stock();
        // Has the same limit as the default price, so that the tests can expect 10 for both.
        stock.SetCapacities([(_world.Amount("Wood", 1).Currency!, 10)]);
        var carriers = new CarrierDelivery(_world.CurrencyFlights);
        return (new StockDelivery(stock, _world.AddPlace(3), carriers) { IsQuick = isShop }, () => stock.Sum);
    }
}
