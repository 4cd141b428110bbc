using Game.Goods;
using Game.Tables;

namespace Content.Tests.Play;

public sealed class FirstCoinsTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(300)]
    [InlineData(3000)]
    public void Who_has_stopped_at_a_price_by_mistake_has_lost_little_after_two_seconds_and_who_stays_has_paid_after_five(long price)
    {
        using var player = new HomePlayer();
        player.Play(2);
        player.Give("RegularCoins", price);
        var toll = new Toll(new CurrencyAmount(player.Ask<GameData>().GetCurrencyData("RegularCoins"), price));
        player.Ask<HeroDelivery>().Begin(toll);
        player.Play(2);
        Assert.InRange(toll.Paid, 1, price / 5);
        player.Play(3);
        Assert.Equal(price, toll.Paid);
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
