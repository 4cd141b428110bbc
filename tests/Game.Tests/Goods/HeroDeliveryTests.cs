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
    private readonly CurrencyWorld _purse = new();
    private readonly Dictionary<string, Dictionary<string, long>> _saved = [];

    public HeroDeliveryTests() => _purse.Load();

    public static TheoryData<string> Places => ["price", "stock", "shop", "sale"];

    private HeroDelivery Hero => _purse.Container.Get<HeroDelivery>();

    public void Dispose() => _purse.Dispose();

    [Theory]
    [MemberData(nameof(Places))]
    public void The_hero_may_leave_and_come_back_with_more_goods(string kind)
    {
        var (place, taken) = Open(kind);
        Get("Wood", 3);
        Hero.Begin(place);
        _purse.Play(0.8);
        Hero.End(place);
        _purse.Play(4);
        Assert.Equal(6, _purse["Wood"] + taken());

        if (place.IsPrice)
            Assert.InRange(taken(), 1, 5);

        Hero.Begin(place);
        _purse.Play(4);
        Assert.Equal(0, _purse["Wood"]);
        Assert.Equal(6, taken());

        Get("Wood", 20);
        _purse.Play(9);
        Assert.Equal(kind == "sale" ? (0, 26) : (16, 10), (_purse["Wood"], taken()));
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void Goods_that_are_spent_elsewhere_during_a_delivery_are_not_paid_twice(string kind)
    {
        var (place, taken) = Open(kind);
        Get("Wood", 7);
        Hero.Begin(place);
        _purse.Play(0.1);
        _purse.Currencies.SpendCurrency(_purse.Some("Wood", 8));
        _purse.Play(5);

        Assert.Equal(0, _purse["Wood"]);
        Assert.Equal(2, taken());
    }

    [Fact]
    public void The_hero_pays_one_price_at_a_time_and_then_the_next()
    {
        var (first, paid) = Open("price");
        var (second, paidNext) = Open("price");
        Get("Wood", 12);
        Hero.Begin(first);
        Hero.Begin(second);
        _purse.Play(1);
        Assert.InRange(paid(), 1, 10);
        Assert.Equal(0, paidNext());

        _purse.Play(5);
        Assert.Equal(10, paid());
        Assert.Equal(5, paidNext());
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void The_hero_gives_all_that_he_has_whatever_his_mission_costs(string kind)
    {
        var (place, taken) = Open(kind, _purse.Some("Wood", 10), _purse.Some("Coin", 2));
        _purse.Container.Get<GoodsForTask>().SetRequired([_purse.Some("Wood", 5), _purse.Some("Coin", 90)]);
        Hero.Begin(place);
        _purse.Play(8);

        Assert.Equal(0, _purse["Wood"]);
        Assert.Equal(3, taken());
    }

    [Theory]
    [InlineData("stock")]
    [InlineData("shop")]
    [InlineData("sale")]
    public void Goods_that_the_mission_requires_are_only_sold_if_the_hero_stays(string kind)
    {
        var (place, taken) = Open(kind);
        _purse.Container.Get<GoodsForTask>().SetRequired([_purse.Some("Wood", 5)]);
        Get("Wood", 5);
        for (var visits = 0; visits < 2; visits++)
        {
            Hero.Begin(place);
            _purse.Play(2.5);
            Hero.End(place);
            _purse.Play(2);
            Assert.Equal(5, _purse["Wood"]);
            Assert.Equal(3, taken());
        }

        Hero.Begin(place);
        var window = _purse.Loop.Stage.Add(new SceneObject("window") { Components = { new FocusScope() } });
        _purse.Play(9);
        Assert.Equal(5, _purse["Wood"]);
        Assert.Equal(3, taken());

        window.Destroy();
        _purse.Play(9);
        Assert.Equal(0, _purse["Wood"]);
        Assert.Equal(8, taken());
    }

    [Fact]
    public void A_payment_waits_behind_a_window()
    {
        var (price, paid) = Open("price");
        Get("Wood", 10);
        Hero.Begin(price);
        _purse.Play(0.8);
        var window = _purse.Loop.Stage.Add(new SceneObject("window") { Components = { new FocusScope() } });
        var paidBefore = paid();
        _purse.Play(5);
        Assert.Equal(paidBefore, paid());

        window.Destroy();
        _purse.Play(5);
        Assert.Equal(10, paid());
    }

    private void Get(string currency, long amount) => _purse.Currencies.AddCurrency(_purse.Some(currency, amount));

    private (IGoodsReceiver Place, Func<long> Taken) Open(string kind, params CurrencyAmount[] costs)
    {
        switch (kind)
        {
            case "price":
                var zone = new TriggerZone();
                var guid = $"plot {_saved.Count}";
                _purse.Loop.Stage.Add(new SceneObject("zone") { Components = { zone } });
                var price = new PriceProgress(zone.Transform, zone, null, _purse.Currencies, _purse.Container.Signals);
                _saved[guid] = [];
                price.SetPrices(costs.Length > 0 ? costs : [_purse.Some("Wood", 10)], _saved, guid);
                return (price, () => _saved[guid].GetValueOrDefault("Wood"));
            case "sale":
                var table = new ResDisposeData();
                table.ResDisposeTableData.Add(
                    new ResDisposeScheme { ResourceDisposeCur = "Wood", CurrencyExchange = "Coin", SellFromLevel = 1 });
                _purse.Loop.Module<Assets>().With(table);
                var look = new LevelView();
                var scales = new BuildingView { BuildingData = new BuildingData { Name = "Scales" }, LevelView = look, Level = 1 };
                _purse.Loop.Stage.Add(new SceneObject("scales") { Components = { scales, look } });
                var prices = Fake.For<IRewardProvider>((nameof(IRewardProvider.GetSellPrice), 2L));
                var sale = new ResourceSale(scales, _purse.Container.Get<GameData>(), _purse.Loop, _purse.Currencies, _purse.Gains, prices);
                return (sale, () => _purse["Coin"] / 2);
            default:
                var stock = new Stock();
                stock.SetCapacities([(_purse.Some("Wood", 1).Currency!, 10)]);
                var carriers = new CarrierDelivery(_purse.Flights);
                return (new StockDelivery(stock, _purse.Place(3), carriers) { IsQuick = kind == "shop" }, () => stock.Sum);
        }
    }
}
