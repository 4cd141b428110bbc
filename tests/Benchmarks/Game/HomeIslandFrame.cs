using Content.Scenes;
using Game.App;
using Game.Saves;
using Game.UiViews.Console;

namespace Benchmarks.Game;

/// <summary>One frame of the home island without drawing. Everything is built, and all villagers are at work.</summary>
public sealed class HomeIslandFrame : Benchmark
{
    /// <summary>Seconds until all villagers have left their houses.</summary>
    private const double SecondsUntilAtWork = 60;

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public HomeIslandFrame()
    {
        File.WriteAllBytes(Path.Combine(_loop.Module<DataFolder>().Path, GameDataDao.FileName),
            BundledSaves.Read(BundledSaves.Names.Last()));
        GameScenes.Prepare(_loop);
        _loop.Stage.Load(PrefsKeys.SplashSceneName);
        _loop.RunVirtual(SecondsUntilAtWork);
    }

    public override string Name => "Home holm, all built and at work";

    public override string ExpectedResult => "under 1 ms";

    public override int Rounds => 1000;

    public override void Round() => _loop.RunFrame(1 / 30.0);

    public override void Dispose()
    {
        _loop.Dispose();
        base.Dispose();
    }
}
