using Game.UiViews;

namespace Game.Tests.Ui;

public sealed class FloatingNumberLayoutTests : IDisposable
{
    private const float Width = 1.1f;

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Numbers_rise_past_bars_and_each_other()
    {
        var room = new FloatingNumberLayout(_loop);
        var wanted = new Vector3(4, 2, 7);

        // The number would rise into this bar: positions farther north are a little higher on the screen.
        var bar = wanted + new Vector3(0.2f, 0.6f, 1);
        room.AddBar(bar);

        var first = room.ReservePosition(wanted, Width, rise: 1.2f, seconds: 2);
        _loop.RunVirtual(1);
        var second = room.ReservePosition(wanted, Width, rise: 1.2f, seconds: 2);

        Assert.True(MathF.Abs(first.X - bar.X) >= Width && MathF.Abs(second.X - first.X) >= Width, $"{first} and {second}");

        room.ClearBars();
        _loop.RunVirtual(2);
        Assert.Equal(wanted, room.ReservePosition(wanted, Width, rise: 1.2f, seconds: 2));
    }
}
