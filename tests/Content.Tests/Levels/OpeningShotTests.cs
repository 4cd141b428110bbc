/*
 * Runs the game from its start on virtual time and measures how long the HUD stays hidden, once
 * untouched and once with a key held down. Until steps the loop, first to the moment of hiding and
 * then to the return. The difference of the clock between the two is compared with the limit.
 */
using Content.Scenes;
using Game.Ui;

namespace Content.Tests.Levels;

public sealed class OpeningShotTests
{
    /// <summary>About one frame, in seconds.</summary>
    private const double Tolerance = 0.05;

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 0.6)]
    public void The_hud_appears_after_the_opening_shot_which_any_key_skips(bool pressesKey, double atMost)
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        GameScenes.Begin(loop);
        Until(loop, hasHud: false, atMost: 10);
        var began = loop.Clock.Time;

        if (pressesKey)
            loop.Module<InputDevices>().Source = new HeldKey();
        Until(loop, hasHud: true, atMost: 10);

        Assert.InRange(loop.Clock.Time - began, 0, atMost + Tolerance);
    }

    private static void Until(GameLoop loop, bool hasHud, double atMost)
    {
        // Equality means that the wanted state isn't reached yet. Steps of half the tolerance,
        // 0.025 s, keep the error of the measurement below it.
        for (var end = loop.Clock.Time + atMost; IsHidden() == hasHud; loop.RunVirtual(Tolerance / 2))
            Assert.True(loop.Clock.Time < end, hasHud ? "The HUD stays away" : "There is no opening shot");

        bool IsHidden() => loop.Stage.FindWithTag(CanvasName.UI)?.Get<FadeGroup>() is not null;
    }

    private sealed class HeldKey : IInputSource
    {
        public void Read(InputFrame into) => into.KeysDown.Add(Key.Right);
    }
}
