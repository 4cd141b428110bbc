/*
 * Checks that HomeSkies.At repeats daily: times before zero and after several days give the first
 * noon.
 */
using Content.Levels;

namespace Content.Tests.Levels;

public sealed class HomeSkiesTests
{
    [Theory]
    [InlineData(-0.5)]
    [InlineData(3.5)]
    public void Every_day_has_the_same_noon_even_if_the_clock_was_set_back(double days) =>
        Assert.Equal(HomeSkies.At(0.5), HomeSkies.At(days));
}
