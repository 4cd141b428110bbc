namespace Engine.Tests.Tweens;

public sealed class EaseTests
{
    [Fact]
    public void Every_ease_goes_from_the_start_to_the_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, Eases.At(ease, 0), 4);

            // Flashes needn't end at 1: only an odd number of them does, and the default overshoot ends during the second one.
            if (!ease.ToString().EndsWith("Flash"))
                Assert.Equal(1, Eases.At(ease, 1), 4);
        }
    }

    [Theory]
    [InlineData(Ease.Unset, 0.5f, 0.75f)]
    [InlineData(Ease.ReservedCustom, 0.5f, 0.75f)]
    [InlineData(Ease.InCubic, 0.5f, 0.125f)]
    [InlineData(Ease.OutQuart, 0.5f, 0.9375f)]
    [InlineData(Ease.InOutQuint, 0.25f, 0.015625f)]
    [InlineData(Ease.InOutQuad, 0.75f, 0.875f)]
    [InlineData(Ease.InBack, 0.5f, -0.0876975f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0876975f)]
    [InlineData(Ease.OutBounce, 0.5f, 0.765625f)]
    [InlineData(Ease.InOutBounce, 0.25f, 0.1171875f)]
    [InlineData(Ease.InOutExpo, 0.25f, 0.015625f)]
    [InlineData(Ease.InOutCirc, 0.75f, 0.9330127f)]
    public void Eases_keep_their_curves(Ease ease, float time, float expected) =>
        Assert.Equal(expected, Eases.At(ease, time), 5);

    [Fact]
    public void A_flash_of_four_goes_there_and_back_twice()
    {
        var flash = Eases.Get(Ease.Flash);
        Assert.Equal([0, 1, 0, 1, 0], Enumerable.Range(0, 5).Select(i => flash(i * 0.25f, 1, 4, 0)));
    }
}
