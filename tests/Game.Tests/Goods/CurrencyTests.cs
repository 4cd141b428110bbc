/*
 * Checks how currency balances are loaded, changed, converted and reported, and how amounts are
 * split into shares for items that fly or fall. xUnit creates the class anew for each test, so
 * every test begins in a fresh world, which the constructor loads with an empty record: 3 Wood, no
 * Coin and no Shell. The share tests don't touch that world; they call LootShares directly and
 * compare its result in the short form that Shorten writes.
 */
using Game.Goods;
using Game.Saves;
using R3;

namespace Game.Tests.Goods;

public sealed class CurrencyTests : IDisposable
{
    private readonly CurrencyWorld _world = new();

    public CurrencyTests() => _world.Load();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_saved_balance_is_restored_and_new_currencies_start_with_their_default()
    {
        // Replaces the record that the constructor loaded. The saved -7 counts as 0, so the 5
        // coins added below make 5 and not -2.
        _world.Load(new GameDataVo { Currencies = { ["Coin"] = -7 } });
        Assert.Equal(0, _world.GetBalance("Coin"));
        Assert.Equal(3, _world.GetBalance("Wood"));

        _world.Currencies.AddCurrency(_world.Amount("Coin", 5));
        Assert.Equal(5, _world.Record.Currencies["Coin"]);
        // Only the added coins ask for a save; neither of the two loads does.
        Assert.Equal(1, _world.SaveCount);
    }

    [Fact]
    public void Spending_takes_no_more_than_there_is()
    {
        var spent = new List<long>();
        _world.Currencies.OnCurrencySpend.Subscribe(amount => spent.Add(amount.Amount));
        _world.Currencies.SpendCurrency(_world.Amount("Wood", 50));

        Assert.Equal(0, _world.GetBalance("Wood"));

        // The event has the requested amount, even if there was less.
        Assert.Equal([50], spent);
    }

    /// <summary>
    /// The result is rounded down: 9 * 0.7 = 6.3 gives 6. As 0.7f is slightly less than 0.7,
    /// cutting off an exact product would turn 10 shells into 6 coins instead of 7. The last case
    /// doesn't fit into an int.
    /// </summary>
    [Theory]
    [InlineData(10, 7)]
    [InlineData(9, 6)]
    [InlineData(10_000_000_000, 7_000_000_000)]
    public void Shells_turn_into_coins_when_they_are_picked_up(long shells, long coins)
    {
        _world.Currencies.AddCurrency(_world.Amount("Shell", shells));
        Assert.Equal(0, _world.GetBalance("Shell"));
        Assert.Equal(coins, _world.GetBalance("Coin"));

        _world.Currencies.AddCurrency(_world.Amount("Shell", shells), skipConverted: true);
        Assert.Equal(shells, _world.GetBalance("Shell"));
    }

    [Fact]
    public void A_series_of_changes_is_complete_after_a_second_without_any()
    {
        var completions = 0;
        _world.Currencies.OnCurrencyChangeSequenceComplete.Subscribe(_ => completions++);
        _world.Currencies.AddCurrency(_world.Amount("Coin", 1));
        _world.Play(0.8);
        // This change restarts the wait. At 1.6 seconds, the first change is more than a second
        // old, but this one only 0.8 seconds.
        _world.Currencies.AddCurrency(_world.Amount("Coin", 1));
        _world.Play(0.8);
        Assert.Equal(0, completions);

        _world.Play(2);
        Assert.Equal(1, completions);
    }

    [Fact]
    public void One_report_covers_all_that_came_in_a_row()
    {
        for (var i = 0; i < 3; i++)
            _world.Currencies.AddCurrency(_world.Amount("Wood", 5));

        // A change of direction ends the run of incomes and reports it. The last number is the
        // balance before the run: 3 here, and 18 for the spending, which is only reported on
        // quitting.
        _world.Currencies.SpendCurrency(_world.Amount("Wood", 4));
        Assert.Equal(["income Wood 15 3 "], _world.Reports);

        _world.Quit();
        Assert.Equal("outcome Wood 4 18 ", _world.Reports[^1]);
    }

    /// <summary>
    /// For 5000, 3 seconds have room for 30 shares: 5000 / 30 is rounded up to 167, 29 of these
    /// make 4843, and the last share has the remaining 157.
    /// </summary>
    [Theory]
    [InlineData(10, 0.1f, 3f, "1*10")]
    [InlineData(100, 0.1f, 3f, "4*25")]
    [InlineData(5000, 0.1f, 3f, "167*29 157")]
    [InlineData(100, 0.07f, 1f, "7*14 2")]
    public void Large_amounts_fly_in_larger_parts(long amount, float secondsBetween, float maxSeconds, string parts) =>
        Assert.Equal(parts, Shorten(LootShares.Gradual(amount, secondsBetween, maxSeconds)));

    /// <summary>
    /// The remainder goes first here: 101 in at most 5 items needs shares of 21, and 101 - 4 * 21 =
    /// 17 leads.
    /// </summary>
    [Theory]
    [InlineData(23, 5, 5, "3 5*4")]
    [InlineData(100, 5, 5, "20*5")]
    [InlineData(101, 5, 5, "17 21*4")]
    [InlineData(6, 1, 5, "2*3")]
    public void Few_items_fly_to_a_counter(long amount, int rate, int maxItems, string parts) =>
        Assert.Equal(parts, Shorten(LootShares.ToCounter(amount, rate, maxItems)));

    /// <summary>
    /// Shares differ by one at most and none is empty, so 3 pieces make 3 items even if 4 are
    /// allowed. With no items allowed, nothing is shared out.
    /// </summary>
    [Theory]
    [InlineData(10, 4, "2 3 2 3")]
    [InlineData(9, 4, "2 3 2*2")]
    [InlineData(3, 4, "1*3")]
    [InlineData(3, 0, "")]
    public void What_falls_to_the_ground_is_shared_evenly(long amount, int maxItems, string parts) =>
        Assert.Equal(parts, Shorten(LootShares.OnGround(amount, maxItems)));

    /// <summary>Writes equal shares in a row as one: <c>3 5*4</c> stands for 3, 5, 5, 5 and 5.</summary>
    private static string Shorten(IEnumerable<long> shares)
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
