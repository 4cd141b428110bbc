using Content.Islands;
using Content.Screens;
using Content.Sounds;
using Game;
using Game.App;
using Game.Effects;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.World;
using Logger;

namespace Content.Scenes;

/// <summary>
/// Registers the scenes of the game: start screen, loading the saved game, the home island, and the other islands.
/// </summary>
public static class GameScenes
{
    /// <summary>Sort order of the canvas that is in front of all others.</summary>
    private const int AboveEverything = 100;

    /// <param name="firstScene">Name of the scene to start with. Levels can be started directly.</param>
    /// <param name="isDebug">Whether the developer console is available.</param>
    /// <returns>The container of the services that exist until the game is closed.</returns>
    /// <exception cref="FormatException">There is no scene with this name.</exception>
    public static Container Begin(GameLoop loop, string firstScene = PrefsKeys.SplashSceneName, bool isDebug = false)
    {
        var project = Prepare(loop, isDebug: isDebug, showsTitle: true);
        if (!loop.Stage.Catalog.Contains(firstScene))
        {
            throw new FormatException(
                $"There is no scene '{firstScene}'. Available scenes: {string.Join(", ", loop.Stage.Catalog.Names)}.");
        }

        loop.Stage.Load(firstScene);
        return project;
    }

    /// <summary>
    /// Creates the services that exist until the game is closed, and registers the scenes. Levels can be loaded afterwards.
    /// </summary>
    /// <param name="buildLogicScene">
    /// Sets up the game logic scene that is loaded with each level. By default, this is <see cref="LogicScene.Build"/>.
    /// </param>
    /// <param name="showsTitle">
    /// Whether to draw the title before anything else is created. Not possible while a frame is running.
    /// </param>
    public static Container Prepare(GameLoop loop, Action<Scene, Container>? buildLogicScene = null, bool isDebug = false,
        bool showsTitle = false)
    {
        var assets = loop.Module<Assets>();
        GameContent.AddTo(assets);

        var loadingScreen = LoadingScreens.First();
        var cloudScreen = LoadingScreens.Clouds();
        var breakScreen = LoadingScreens.Break();
        var notSavedMessage = Messages.NotSaved();
        var advertisement = LoadingScreens.SampleAd();
        loop.Stage.MakePersistent(Canvas.OnScreen("CanvasLoading", AboveEverything,
            advertisement, breakScreen, cloudScreen, loadingScreen, notSavedMessage).Object);
        if (showsTitle)
            loop.RunFrame(0);

        var project = new Container(loop.Stage.Persistent);
        project.Bind(advertisement);
        project.Install(new ProjectContextInstaller(assets.Get<GameData>(GameData.AssetPath), loadingScreen, cloudScreen,
            breakScreen, isDebug));
        project.Install(new DaoProjectInstaller());

        var messages = Canvas.OnScreen("CanvasModal", AboveEverything - 1);
        loop.Stage.MakePersistent(messages.Object);
        project.Install(new ProjectModalUiInstaller(messages));

        project.Bind<SaveErrorNotice>().With(notSavedMessage).Eager();
        project.Install(new RemoteLoggerInstaller(new Template<RemoteLogger>(nameof(RemoteLogger),
            () => MakeRemoteLogger(project.Get<ServiceSettings>().Errors, loop.Module<Preferences>()))));

        project.Start();
        loop.Module<MomentSounds>().Player = sound => project.Get<SignalBus>().Fire(new SignalPlaySoundFx(sound));
        AddScenes(loop.Stage.Catalog, project, buildLogicScene ?? LogicScene.Build);
        return project;
    }

    private static SceneObject MakeRemoteLogger(string address, Preferences preferences) => new()
    {
        Components =
        {
            new RemoteLogger { Host = address, Source = "Holmward", MaySend = () => !EventLog.IsRefused(preferences) },
        },
    };

    private static void AddScenes(SceneCatalog scenes, Container project, Action<Scene, Container> buildLogicScene)
    {
        scenes.Add(PrefsKeys.SplashSceneName, _ => project.Get<ISceneController>().LoadLevel(PrefsKeys.GameLogicSceneName));
        scenes.Add(PrefsKeys.GameLogicSceneName, scene => buildLogicScene(scene, project));
        scenes.Add(PrefsKeys.MainLevelScene, HomeLevel.Build, HomeLevel.Prepare);

        var islands = project.Get<GameData>().GetDataBase<IslandsData>()!;
        foreach (var island in Island.All())
        {
            scenes.Add(island.Scene, scene => IslandLevel.Build(scene, island, islands, project.Get<ISceneController>()),
                () => IslandLevel.Prepare(island));
        }
    }
}
