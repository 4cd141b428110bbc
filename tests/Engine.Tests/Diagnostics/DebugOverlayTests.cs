/*
 * Taps F2 through a scripted input source and checks that a text naming the scene's object appears
 * on the stage, and that a second tap leaves no Text there.
 */
using Engine.Diagnostics;

namespace Engine.Tests.Diagnostics;

public sealed class DebugOverlayTests
{
    [Fact]
    public void F2_shows_what_there_is_and_hides_it_again()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        loop.Module<DebugOverlay>();
        var player = new ScriptedInput();
        loop.Module<InputDevices>().Source = player;
        loop.Stage.Add(new SceneObject("a red barn"));

        player.Tap(Key.F2);
        loop.RunVirtual(0.5);
        Assert.Contains(loop.Stage.FindAll<Text>(), text => text.Value.Contains("a red barn"));

        player.Tap(Key.F2);
        loop.RunVirtual(0.5);
        Assert.Empty(loop.Stage.FindAll<Text>());
    }
}
