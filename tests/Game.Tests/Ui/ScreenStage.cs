/*
 * Sets up a game loop with virtual time, a canvas and a container for the tests of views. The
 * constructor registers the language tables and binds the shared services. A test then binds what
 * its presenter needs, calls Open or starts the container itself, and moves time on with Play or
 * the loop.
 */
using Game.Tables;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>A canvas with the services that every view needs, and simulated mouse input.</summary>
internal sealed class ScreenStage : IDisposable
{
    /// <summary>
    /// Keys must differ, because ToDictionary throws on a duplicate.
    /// </summary>
    public ScreenStage(params (string Key, string English, string German)[] texts)
    {
        Loop.Module<InputDevices>().Source = Player;
        var assets = Loop.Module<Assets>();
        assets.Add<IReadOnlyList<string>>("Languages/Info", ["English", "German"]);
        assets.Add<IReadOnlyDictionary<string, string>>("Languages/English",
            texts.ToDictionary(static text => text.Key, static text => text.English));
        assets.Add<IReadOnlyDictionary<string, string>>("Languages/German",
            texts.ToDictionary(static text => text.Key, static text => text.German));

        Canvas = Canvas.OnScreen("CanvasUI", 0);
        Loop.Stage.Add(Canvas.Object);

        Container = new Container(Loop.Stage.Active);
        Container.Bind(assets);
        Container.Bind(new GameData(assets));
        Container.Bind<LocalizationProvider>().Eager();
        Container.Bind<LocalizationSetter>().Eager();
    }

    public GameLoop Loop { get; } = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public ScriptedInput Player { get; } = new();

    public Container Container { get; }

    public Canvas Canvas { get; }

    public ILocalizationProvider Texts => Container.Get<ILocalizationProvider>();

    public TPresenter Open<TView, TPresenter>(Func<TView> layout) where TView : UiView where TPresenter : UiPresenter
    {
        Container.BindViewPresenter<TView, TPresenter>(new Template(typeof(TView).Name, () => layout().Object), Canvas);
        // Starts the container, so whatever the presenter depends on has to be bound before Open
        // is called.
        Container.Start();
        return Container.Get<TPresenter>();
    }

    /// <summary>Waits until all input has been processed, and then for the given time.</summary>
    public void Play(double seconds = 0.1)
    {
        // Scripted input only advances while the loop runs. These steps come on top of the given
        // seconds.
        while (!Player.IsDone)
            Loop.RunVirtual(1 / 30.0);
        Loop.RunVirtual(seconds);
    }

    public void Dispose() => Loop.Dispose();
}
