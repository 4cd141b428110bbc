using System.Numerics;
using Engine.Drawing;
using Engine.Loop;
using Engine.Ui;
using Game.Models.Indicators;

namespace Content.Tests.Screens;

public sealed class HudAreaTests
{
    private const float Gap = 20;

    [Fact]
    public void Arrows_move_out_from_under_the_hud_and_stay_on_the_screen()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        var card = new Box().Sized(500, 120).At(Side.TopLeft, 30, -30).And(new HudArea());
        var counters = new Box().Sized(200, 400).At(Side.TopRight, -30, -30).And(new HudArea());
        var offer = new Box().Sized(110, 110).At(Side.TopRight, -30, -440).And(new HudArea());
        var doors = new Box().Sized(800, 180).At(Side.Bottom, 0, 20).And(new HudArea());
        loop.Stage.Add(Canvas.OnScreen("Hud", 0, card, counters, offer, doors).Object);
        loop.RunVirtual(0.1);
        var (areas, screen) = (loop.Module<HudAreas>(), loop.Module<Screen>().Size);

        foreach (var share in (Vector2[])[new(0.05f, 0.93f), new(0.25f, 0.9f), new(0.9f, 0.9f), new(0.97f, 0.7f), new(0.97f, 0.61f), new(0.5f, 0.1f), new(0.6f, 0.05f)])
        {
            var covered = screen * share;
            Assert.True(areas.Covers(new Rect(covered, Vector2.One)), $"{share} is free already");
            var free = areas.MoveAside(covered, Gap);
            Assert.False(areas.Covers(new Rect(free, Vector2.One)), $"{share} is still covered");
            Assert.True(new Rect(Vector2.Zero, screen).Contains(free), $"{share} has left the screen");
        }

        Assert.Equal(screen / 2, areas.MoveAside(screen / 2, Gap));
    }
}
