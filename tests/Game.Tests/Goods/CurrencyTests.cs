using Game.Goods;
using Game.Saves;
using R3;

namespace Game.Tests.Goods;

public sealed class CurrencyTests : IDisposable
{
    private readonly CurrencyWorld _purse = new();

    public CurrencyTests() => _purse.Load();

    public void Dispose() => _purse.Dispose();

    [Fact]
    public void A_saved_purse_is_opened_again_and_what_is_new_in_the_game_starts_as_authored()
    {
        _purse.Load(new GameDataVo { Currencies = { ["Coin"] = -7 } });
        Assert.Equal(0, _purse["Coin"]);
        Assert.Equal(3, _purse["Wood"]);

        _purse.Currencies.AddCurrency(_purse.Some("Coin", 5));
        Assert.Equal(5, _purse.Record.Currencies["Coin"]);
        Assert.Equal(1, _purse.Saves);
    }

    [Fact]
    public void Spending_takes_no_more_than_there_is()
    {
        var spent = new List<long>();
        _purse.Currencies.OnCurrencySpend.Subscribe(amount => spent.Add(amount.Amount));
        _purse.Currencies.SpendCurrency(_purse.Some("Wood", 50));

        Assert.Equal(0, _purse["Wood"]);
        Assert.Equal([50], spent);
    }

    [Theory]
    [InlineData(10, 7)]
    [InlineData(9, 6)]
    [InlineData(10_000_000_000, 7_000_000_000)]
    public void Shells_turn_into_coins_when_they_are_picked_up(long shells, long coins)
    {
        _purse.Currencies.AddCurrency(_purse.Some("Shell", shells));
        Assert.Equal(0, _purse["Shell"]);
        Assert.Equal(coins, _purse["Coin"]);

        _purse.Currencies.AddCurrency(_purse.Some("Shell", shells), skipConverted: true);
        Assert.Equal(shells, _purse["Shell"]);
    }

    [Fact]
    public void A_run_of_changes_is_over_after_a_quiet_second()
    {
        var runs = 0;
        _purse.Currencies.OnCurrencyChangeSequenceComplete.Subscribe(_ => runs++);
        _purse.Currencies.AddCurrency(_purse.Some("Coin", 1));
        _purse.Play(0.8);
        _purse.Currencies.AddCurrency(_purse.Some("Coin", 1));
        _purse.Play(0.8);
        Assert.Equal(0, runs);

        _purse.Play(2);
        Assert.Equal(1, runs);
    }

    [Fact]
    public void One_report_covers_all_that_came_in_a_row()
    {
        foreach (var _ in Enumerable.Range(0, 3))
            _purse.Currencies.AddCurrency(_purse.Some("Wood", 5));
        _purse.Currencies.SpendCurrency(_purse.Some("Wood", 4));
        Assert.Equal(["income Wood 15 3 "], _purse.Reports);

        _purse.Quit();
        Assert.Equal("outcome Wood 4 18 ", _purse.Reports[^1]);
    }

    [Theory]
    [InlineData(10, 0.1f, 3f, "1*10")]
    [InlineData(100, 0.1f, 3f, "4*25")]
    [InlineData(5000, 0.1f, 3f, "167*29 157")]
    [InlineData(100, 0.07f, 1f, "7*14 2")]
    public void Large_amounts_fly_in_larger_parts(long amount, float spacing, float longest, string parts) =>
        Assert.Equal(parts, Describe(LootShares.Gradual(amount, spacing, longest)));

    [Theory]
    [InlineData(23, 5, 5, "3 5*4")]
    [InlineData(100, 5, 5, "20*5")]
    [InlineData(101, 5, 5, "17 21*4")]
    [InlineData(6, 1, 5, "2*3")]
    public void Few_items_fly_to_a_counter(long amount, int rate, int most, string parts) =>
        Assert.Equal(parts, Describe(LootShares.ToCounter(amount, rate, most)));

    [Theory]
    [InlineData(10, 4, "2 3 2 3")]
    [InlineData(9, 4, "2 3 2*2")]
    [InlineData(3, 4, "1*3")]
    [InlineData(3, 0, "")]
    public void What_falls_to_the_ground_is_shared_evenly(long amount, int most, string parts) =>
        Assert.Equal(parts, Describe(LootShares.OnGround(amount, most)));

    private static string Describe(IEnumerable<long> shares)
    {
        var runs = new List<(long Share, int Times)>();
        foreach (var share in shares)
        {
            if (runs.Count > 0 && runs[^1].Share == share)
                runs[^1] = (share, runs[^1].Times + 1);
            else
                runs.Add((share, 1));
        }

        return string.Join(' ', runs.Select(static run => run.Times > 1 ? $"{run.Share}*{run.Times}" : $"{run.Share}"));
    }
}
