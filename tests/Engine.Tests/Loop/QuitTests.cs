namespace Engine.Tests.Loop;

public sealed class QuitTests
{
    [Fact]
    public void Who_fails_at_the_end_doesnt_keep_the_others_from_saving()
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
