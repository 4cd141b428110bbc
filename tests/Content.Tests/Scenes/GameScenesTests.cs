/*
 * Plays the game's scene changes on a GameLoop and checks what the stage shows on the way and at
 * the end. The tests start with GameScenes.Begin and run the loop until the home level is active,
 * before they ask the scene controller for another level. The stage is searched anew whenever a
 * test asks about the title or the clouds. xUnit creates an instance for each test case, so no
 * case inherits the loop of another.
 */
using Content.Scenes;
using Game.App;
using Game.Saves;
using Game.Units;
using Game.World;

namespace Content.Tests.Scenes;

public sealed class GameScenesTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    private bool IsLoadingShown => _loop.Stage.Find<UiLoadingView>() is not null;

    private bool AreCloudsShown => _loop.Stage.Find<UiLoadingClouds>() is not null;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_game_starts_behind_its_title_and_ends_up_at_home()
    {
        var project = GameScenes.Begin(_loop);
        // The loop hasn't run yet: the title has to be there from the first moment.
        Assert.True(IsLoadingShown && !AreCloudsShown);

        _loop.RunVirtual(3);

        Assert.Equal("game_level_expand", _loop.Stage.Active.Name);
        Assert.False(IsLoadingShown);
        Assert.Equal(1, project.Get<IGameDataLoadController>().CurrentGameData.GameDataVo.LaunchCount);
    }

    [Fact]
    public void Levels_change_behind_clouds()
    {
        var project = GameScenes.Begin(_loop);
        _loop.RunVirtual(3);
        // The scene itself is kept, not its name, because the name wouldn't tell a rebuilt level
        // from the old one.
        var before = _loop.Stage.Active;

        project.Get<ISceneController>().LoadGameLevel();
        _loop.RunVirtual(0.2);
        // The clouds must be closed while the old level is still active, or the player would see
        // the change.
        Assert.True(AreCloudsShown && _loop.Stage.Active == before);

        _loop.RunVirtual(3);
        Assert.False(AreCloudsShown || _loop.Stage.Active == before);
    }

    /// <summary>
    /// The first level is in the catalog, but its builder throws. The second is not added to the
    /// catalog here.
    /// </summary>
    [Theory]
    [InlineData("ruin")]
    [InlineData("atlantis")]
    public void A_journey_to_a_level_that_cannot_be_built_ends_at_home(string level)
    {
        var project = GameScenes.Begin(_loop);
        _loop.RunVirtual(3);
        _loop.Stage.Catalog.Add("ruin", _ => throw new InvalidOperationException("no stones"));
        using var log = new LogRecorder();

        project.Get<ISceneController>().LoadLevel(level);
        _loop.RunVirtual(4);

        Assert.Equal("game_level_expand", _loop.Stage.Active.Name);
        Assert.False(AreCloudsShown);
        // Exactly one error: the failure is neither swallowed nor reported repeatedly.
        Assert.Single(log.Records, static record => record.Level >= LogLevel.Error);
    }

    /// <summary>
    /// Objects that outlive a level must not keep its services alive. Nearly all services refer to the signal bus, so it is
    /// enough to check that one.
    /// </summary>
    [Fact]
    public void A_level_is_garbage_collected_after_the_player_has_left_it()
    {
        // The guest joins the stage before the game begins, so that it receives the services of
        // the home level, too.
        var guest = new Guest();
        _loop.Stage.MakePersistent(new SceneObject("Guest") { Components = { guest } });
        var project = GameScenes.Begin(_loop);
        _loop.RunVirtual(3);

        // Level wraps the signal bus that was injected last, so it must be read before the journey
        // replaces that bus.
        var home = guest.Level;
        // This is a method of its own so that its locals no longer refer to the level when the
        // garbage is collected.
        CreateReferencesToLevel();

        project.Get<ISceneController>().LoadTravelLevel(0);
        _loop.RunVirtual(3);
        GC.Collect();
        Assert.False(home.IsAlive);
    }

    /// <summary>The result of the last search and the selected button are references to the level, too.</summary>
    private void CreateReferencesToLevel()
    {
        var people = _loop.Stage.FindAll<CharacterView>();
        Assert.NotEmpty(CharactersHelper.GetNearestTargets(people[0], float.MaxValue, people, out _));
        var keys = new ScriptedInput();
        _loop.Module<InputDevices>().Source = keys;
        keys.Tap(Key.Tab);
        _loop.RunVirtual(0.2);
        // Without a selected button, the test would pass without having tried this reference.
        Assert.NotNull(_loop.Module<Pointers>().Selected);
    }

    /// <summary>Receives the services of every level.</summary>
    private sealed class Guest : InjectedSceneComponent
    {
        [Inject]
        private readonly SignalBus _signals = null!;

        public WeakReference Level => new(_signals);
    }
}
