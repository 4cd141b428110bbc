/*
 * Tests how amounts, shortages, percentages and gains become short texts. Amounts are cut down to
 * one decimal and missing amounts are rounded up, so neither text is too favourable to the player.
 */
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class NumberTests
{
    /// <summary>
    /// 12,345 is cut to 12.3K, and 1,099,999 to 1M because a decimal of 0 is left out. The negative
    /// amount isn't shortened.
    /// </summary>
    [Theory]
    [InlineData(-5000, "-5000")]
    [InlineData(999, "999")]
    [InlineData(1000, "1K")]
    [InlineData(1999, "1.9K")]
    [InlineData(12345, "12.3K")]
    [InlineData(999_999, "999.9K")]
    [InlineData(1_099_999, "1M")]
    [InlineData(1_100_000, "1.1M")]
    [InlineData(int.MaxValue, "2.1B")]
    [InlineData(long.MaxValue, "9.2QUINT")]
    public void Amounts_are_short_and_never_more_than_there_is(long amount, string expected) =>
        Assert.Equal(expected, amount.ToFormatNumber());

    /// <summary>
    /// 3,597 goes up to 3.6K. 999,901 goes up past 999.9K and so moves to the next unit, 1M.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1000, "1K")]
    [InlineData(3597, "3.6K")]
    [InlineData(999_901, "1M")]
    [InlineData(1_000_001, "1.1M")]
    public void Missing_amounts_are_never_less_than_needed(long amount, string expected) =>
        Assert.Equal(expected, amount.ToFormatMissing());

    /// <summary>
    /// 1020 and 1045 would both become 1K, so the amount is written in full. Equal values may look
    /// the same.
    /// </summary>
    [Theory]
    [InlineData(1020, 1045, "1020")]
    [InlineData(1045, 1020, "1045")]
    [InlineData(1100, 1045, "1.1K")]
    [InlineData(1020, 1020, "1K")]
    public void Two_different_values_never_look_the_same(long amount, long other, string expected) =>
        Assert.Equal(expected, amount.ToFormatNumber(other));

    [Theory]
    [InlineData(0, 5)]
    [InlineData(7, 5)]
    [InlineData(12, 10)]
    [InlineData(13, 15)]
    [InlineData(-40, 5)]
    public void Percentages_come_in_steps_of_five(int value, int expected)
    {
        Assert.Equal(expected, value.ToRoundPercent());
        // The text contains the exact value, not the rounded one: 7 gives +7%.
        Assert.Equal($"<size=25><color=#FF0000>+{value}%</color></size>", value.ToFormatPercentPlus("FF0000"));
    }

    [Fact]
    public void Gains_have_their_sign_and_colour()
    {
        Assert.Equal("+2.5K", 2500.ToFormatPlus());
        Assert.Equal("<color=#00FF00>+40</color>", 40.ToFormatPlus("00FF00"));
        Assert.Equal("-12", 12.ToFormatMinus());
    }
}
