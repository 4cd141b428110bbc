/*
 * Disposes of a loop whose first Quitting handler throws, and checks that the second still runs
 * and that no game loop counts as running afterwards.
 */
namespace Engine.Tests.Loop;

public sealed class QuitTests
{
    [Fact]
    public void A_handler_that_fails_when_the_game_quits_does_not_keep_others_from_saving()
    {
        var isSaved = false;
        var loop = new GameLoop(new DateTime(2030, 1, 1));
        loop.Quitting += static () => throw new IOException("no disk");
        loop.Quitting += () => isSaved = true;

        Log.ToConsole = false;
        loop.Dispose();

        Assert.True(isSaved);
        Assert.False(GameLoop.IsRunning);
    }
}
