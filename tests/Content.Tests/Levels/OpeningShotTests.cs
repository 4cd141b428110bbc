using Content.Scenes;
using Game.Ui;

namespace Content.Tests.Levels;

public sealed class OpeningShotTests
{
    /// <summary>One picture more or less.</summary>
    private const double Frame = 0.05;

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 0.6)]
    public void The_hud_comes_after_it_and_whoever_touches_a_key_plays_at_once(bool touches, double atMost)
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        GameScenes.Begin(loop);
        Until(loop, hasHud: false, atMost: 10);
        var began = loop.Clock.Time;

        if (touches)
            loop.Module<InputDevices>().Source = new HeldKey();
        Until(loop, hasHud: true, atMost: 10);

        Assert.InRange(loop.Clock.Time - began, 0, atMost + Frame);
    }

    private static void Until(GameLoop loop, bool hasHud, double atMost)
    {
        for (var end = loop.Clock.Time + atMost; IsHidden() == hasHud; loop.RunVirtual(Frame / 2))
            Assert.True(loop.Clock.Time < end, hasHud ? "The HUD stays away" : "There is no opening shot");

        bool IsHidden() => loop.Stage.FindWithTag(CanvasName.UI)?.Get<FadeGroup>() is not null;
    }

    private sealed class HeldKey : IInputSource
    {
        public void Read(InputFrame into) => into.KeysDown.Add(Key.Right);
    }
}
