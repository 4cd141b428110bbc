using Game.Ui;

namespace Game.Tests.Ui;

public sealed class NumberTests
{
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

    [Fact]
    public void Who_brings_what_is_missing_has_enough() => Assert.Equal(("999", "1K", "3.6K", "1M", "1.1M"),
        (999L.ToFormatMissing(), 1000L.ToFormatMissing(), 3597L.ToFormatMissing(), 999_901L.ToFormatMissing(), 1_000_001L.ToFormatMissing()));

    [Fact]
    public void Two_values_never_look_the_same() => Assert.Equal(("1020", "1045", "1.1K", "1K"),
        (1020L.ToFormatNumber(1045), 1045L.ToFormatNumber(1020), 1100L.ToFormatNumber(1045), 1020L.ToFormatNumber(1020)));

    [Theory]
    [InlineData(0, 5)]
    [InlineData(7, 5)]
    [InlineData(12, 10)]
    [InlineData(13, 15)]
    [InlineData(-40, 5)]
    public void Percentages_come_in_steps_of_five(int value, int expected)
    {
        Assert.Equal(expected, value.ToRoundPercent());
        Assert.Equal($"<size=25><color=#FF0000>+{value}%</color></size>", value.ToFormatPercentPlus("FF0000"));
    }

    [Fact]
    public void Gains_have_their_sign_and_colour() => Assert.Equal(
        ("+2.5K", "<color=#00FF00>+40</color>", "-12"),
        (2500.ToFormatPlus(), 40.ToFormatPlus("00FF00"), 12.ToFormatMinus()));
}
