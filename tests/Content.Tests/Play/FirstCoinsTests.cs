using Game.Goods;
using Game.Tables;

namespace Content.Tests.Play;

public sealed class FirstCoinsTests
{
    /// <summary>Nothing is gained by being through soon with a part of a price.</summary>
    [Theory]
    [InlineData(30, 30, 2, 3, 5)]
    [InlineData(300, 300, 2, 8, 5)]
    [InlineData(3000, 3000, 3, 100, 5)]
    [InlineData(3000, 7000, 4, 30, 9)]
    public void Who_has_stopped_at_a_price_by_mistake_loses_little_at_first_and_who_stays_has_soon_paid(long owned, long price,
        int noticed, long lost, int through)
    {
        using var player = new HomePlayer();
        player.Play(2);
        var coins = player.Ask<GameData>().GetCurrencyData("RegularCoins");
        player.Give("RegularCoins", owned);
        var toll = new Toll(new CurrencyAmount(coins, price));
        player.Ask<HeroDelivery>().Begin(toll);
        player.Play(noticed);
        Assert.InRange(toll.Paid, 1, lost);
        player.Play(through - noticed);
        Assert.Equal(owned, toll.Paid);
    }

    private sealed class Toll(CurrencyAmount price) : ITakesGoods
    {
        public long Paid { get; private set; }

        public Vector3 Place => default;

        public bool TakesLateItems => false;

        public IEnumerable<CurrencyAmount> Wanted =>
            Paid < price.Amount ? [new CurrencyAmount(price.Currency, price.Amount - Paid)] : [];

        public void Take(CurrencyAmount landed) => Paid += landed.Amount;
    }
}
