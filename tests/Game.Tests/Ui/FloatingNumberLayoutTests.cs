using Game.UiViews;

namespace Game.Tests.Ui;

public sealed class FloatingNumberLayoutTests : IDisposable
{
    /// <summary>Width of a number, in world units.</summary>
    private const float Width = 1.1f;

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Numbers_rise_past_bars_and_each_other()
    {
        var layout = new FloatingNumberLayout(_loop);
        var requestedPosition = new Vector3(4, 2, 7);

        // The number would rise into this bar: positions farther north are a little higher on the screen.
        var bar = requestedPosition + new Vector3(0.2f, 0.6f, 1);
        layout.AddBar(bar);

        var first = layout.ReservePosition(requestedPosition, Width, rise: 1.2f, seconds: 2);
        _loop.RunVirtual(1);
        var second = layout.ReservePosition(requestedPosition, Width, rise: 1.2f, seconds: 2);

        Assert.True(MathF.Abs(first.X - bar.X) >= Width, $"{first} is too close to the bar");
        Assert.True(MathF.Abs(second.X - first.X) >= Width, $"{second} is too close to {first}");

        layout.ClearBars();
        _loop.RunVirtual(2);
        Assert.Equal(requestedPosition, layout.ReservePosition(requestedPosition, Width, rise: 1.2f, seconds: 2));
    }
}
