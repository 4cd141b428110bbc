/*
 * Checks how HudAreas moves signs and arrows out from under the HUD. The constructor lays out
 * boxes with a HudArea each and runs the loop before the tests ask for anything. The tests build a
 * rectangle around a point given as a fraction of the screen, add the result of FindFreeOffset to
 * its corner, and ask Covers about the new place. An offset of zero means that the place was free
 * already, and null that there is no place at all.
 */
using Game.World;

namespace Content.Tests.Screens;

public sealed class HudAreaTests : IDisposable
{
    private static readonly Vector2 ArrowSize = new(70, 110);

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly HudAreas _areas;
    private readonly Vector2 _screen;

    public HudAreaTests()
    {
        // Offsets count from the named side, with y pointing up: -30 at the top is 30 below the
        // edge.
        var card = new Box().Sized(500, 120).At(Side.TopLeft, 30, -30).And(new HudArea());
        var counters = new Box().Sized(200, 400).At(Side.TopRight, -30, -30).And(new HudArea());
        // The column on the right leaves no room for an arrow: the offer ends at -550, its timer
        // reaches from -556 to -594, and the second offer starts at -595.
        var offer = new Box().Sized(110, 110).At(Side.TopRight, -30, -440).And(new HudArea());
        var second = new Box().Sized(110, 110).At(Side.TopRight, -34, -595).And(new HudArea());

        // The timers are wider than the elements that they belong to.
        var timer = new Box().Sized(132, 38).At(Side.TopRight, -23, -556).And(new HudArea());
        var secondTimer = new Box().Sized(132, 38).At(Side.TopRight, -23, -711).And(new HudArea());
        var bottomBar = new Box().Sized(800, 180).At(Side.Bottom, 0, 20).And(new HudArea());
        _loop.Stage.Add(Canvas.OnScreen("Hud", 0, card, counters, offer, second, timer, secondTimer, bottomBar).Object);
        _loop.RunVirtual(0.1);
        _areas = _loop.Module<HudAreas>();
        _screen = _loop.Module<Screen>().Size;
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Arrows_move_out_from_under_the_hud_and_stay_on_the_screen()
    {
        // In fractions of the screen size.
        Vector2[] positions =
        [
            new(0.05f, 0.93f), new(0.25f, 0.9f), new(0.9f, 0.9f), new(0.97f, 0.7f), new(0.97f, 0.61f), new(0.5f, 0.1f),
            new(0.6f, 0.05f), new(0.96f, 0.44f), new(0.96f, 0.47f),
        ];
        foreach (var position in positions)
        {
            // The position is the centre of the arrow, while a rectangle starts at its lowest
            // corner.
            var covered = new Rect(_screen * position - ArrowSize / 2, ArrowSize);
            // A position that is free from the start would prove nothing about moving.
            Assert.True(_areas.Covers(covered), $"{position} is free already");
            var free = covered with { Min = covered.Min + _areas.FindFreeOffset(covered)!.Value };
            Assert.False(_areas.Covers(free), $"{position} is still covered");
            var screen = new Rect(Vector2.Zero, _screen);
            // Max is the edge behind the last pixel, so one unit is taken off; an arrow may touch
            // the border of the screen.
            Assert.True(screen.Contains(free.Min) && screen.Contains(free.Max - Vector2.One),
                $"{position} has left the screen");
        }

        Assert.Equal(Vector2.Zero, _areas.FindFreeOffset(new Rect(_screen / 2, ArrowSize)));
    }

    [Theory]
    [InlineData(0.5f, 0.5f, false)]
    [InlineData(0.01f, 0.5f, true)]
    [InlineData(0.2f, 0.95f, true)]
    [InlineData(0.98f, 0.8f, true)]
    [InlineData(0.5f, 0.02f, true)]
    public void Signs_move_to_where_they_are_fully_visible(float x, float y, bool hasToMove)
    {
        var size = new Vector2(260, 120);
        // Signs also have to move if they stick out of the screen: at x = 0.01 the left edge is at
        // a hundredth of the width minus 130, although no box lies there.
        var sign = new Rect(_screen * new Vector2(x, y) - size / 2, size);

        var offset = _areas.FindFreeOffset(sign);

        Assert.NotNull(offset);
        Assert.Equal(hasToMove, offset != Vector2.Zero);

        var movedSign = sign with { Min = sign.Min + offset.Value };
        Assert.False(_areas.Covers(movedSign));
        // Cutting the sign off at the screen's edges changes nothing only if it is completely
        // inside.
        Assert.Equal(movedSign, movedSign.Overlap(new Rect(Vector2.Zero, _screen)));
        // A sign of nearly the size of the screen can't avoid the HUD anywhere.
        Assert.Null(_areas.FindFreeOffset(sign with { Size = _screen * 0.95f }));

        // An arrow to the exact centre of the screen has no direction, and therefore no position.
        Assert.Null(_areas.FindFreeOffset(sign with { Min = new Vector2(float.NaN) }));
    }

    [Fact]
    public void Signs_make_room_for_each_other()
    {
        var size = new Vector2(260, 120);

        // Two signs without a gap between them, directly above the buttons.
        var middle = _screen * new Vector2(0.5f, 0.25f);
        // The operator with binds more tightly than the minus, so the second sign is only moved
        // down. The first one spans 260 to the left of the middle and the second 260 to the right.
        Rect[] taken = [new(middle - size, size), new(middle - size with { X = 0 }, size)];
        // Half a size further right and up, the new sign overlaps both of them.
        var sign = taken[0] with { Min = taken[0].Min + size / 2 };

        var movedSign = sign with { Min = sign.Min + _areas.FindFreeOffset(sign, taken)!.Value };

        Assert.False(_areas.Covers(movedSign));
        // Covers isn't told about the taken places, so they are compared here. Touching them is
        // allowed.
        Assert.All(taken, other => Assert.True(other.Overlap(movedSign).IsEmpty));
    }
}
