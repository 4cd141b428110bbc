/*
 * Tests the life of a window: the order of its events, fading, pausing, locking and translation.
 * The constructor opens a WindowView with its WindowPresenter and records the events of both,
 * along with the container's signals, in one shared list. The tests show, hide or lock the window,
 * let time pass with Play and compare what TakeEvents returns.
 */
using Game.Effects;
using Game.Ui;
using R3;

namespace Game.Tests.Ui;

public sealed class PresenterTests : IDisposable
{
    private readonly ScreenStage _stage = new(("title", "Tools", "Werkzeuge"));
    private readonly List<string> _events = [];
    private readonly WindowPresenter _window;

    public PresenterTests()
    {
        _window = _stage.Open<WindowView, WindowPresenter>(WindowView.Create);
        _window.View.OnShow.Subscribe(_ => _events.Add("view shown"));
        _window.View.OnHide.Subscribe(_ => _events.Add("view hidden"));
        _window.OnShow.Subscribe(_ => _events.Add("shown"));
        _window.OnHide.Subscribe(_ => _events.Add("hidden"));
        var signals = _stage.Container.Signals;
        signals.Subscribe<SignalWindowOpen>(() => _events.Add("window opens"));
        signals.Subscribe<SignalShowView>(() => _events.Add("show signal"));
        signals.Subscribe<SignalHideView>(() => _events.Add("hide signal"));
        signals.Subscribe<SignalPlayFeedback>(() => _events.Add("feedback"));
        signals.Subscribe<SignalButtonClick>(() => _events.Add("click"));
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Events_of_a_window_always_come_in_the_same_order()
    {
        _window.ShowWithAnimation(() => _events.Add("fully visible"));
        _stage.Play(1);
        Assert.Equal(["window opens", "view shown", "shown", "show signal", "feedback", "fully visible"], TakeEvents());

        // A window that is already open only fades in again.
        _window.ShowWithAnimation();
        // Of the six events only the first is repeated, because the view and the presenter were
        // already shown.
        Assert.Equal(["window opens"], TakeEvents());

        _window.HideWithAnimation(() => _events.Add($"faded out, open: {_window.IsShow()}"));
        _stage.Play(0.3);
        // The callback runs while the window still counts as open. Code that is called there can't
        // rely on the window being hidden; the hiding events follow it.
        Assert.Equal(["faded out, open: True", "view hidden", "hidden", "hide signal", "feedback"], TakeEvents());

        // The window is already hidden, so the view reports nothing, but the presenter sends its
        // event and signals once more.
        _window.Hide();
        Assert.Equal(["hidden", "hide signal", "feedback"], TakeEvents());
    }

    [Fact]
    public void Windows_open_and_close_while_the_game_is_paused()
    {
        // With the game's clock held, the fades can only finish if they don't depend on game time.
        _stage.Loop.Clock.Hold();
        _window.ShowWithAnimation();
        _stage.Play(0.6);
        Assert.Equal(1, _window.View.FadeGroup.Alpha);

        _window.HideWithAnimation();
        _stage.Play(0.3);
        Assert.False(_window.IsShow());
    }

    [Fact]
    public void A_window_ignores_clicks_while_it_fades_out_and_can_open_again_at_once()
    {
        _window.ShowWithAnimation();
        _stage.Play(0.6);
        _window.HideWithAnimation();
        // This is in the middle of the fade, which is over after 0.3 seconds in the other tests.
        // The window still counts as open, but its button is already unusable.
        _stage.Play(0.1);
        Assert.True(_window.IsShow());
        Assert.False(_window.View.Close.IsUsable);
        Assert.InRange(_window.View.FadeGroup.Alpha, 0.01f, 0.9f);

        // This has to cancel the running fade. Otherwise the end of that fade would hide the
        // window within the next 0.6 seconds.
        _window.ShowWithAnimation();
        _stage.Play(0.6);
        Assert.True(_window.IsShow());
        Assert.True(_window.View.Close.IsUsable);
    }

    [Fact]
    public void A_locked_window_keeps_its_look_and_ignores_clicks()
    {
        _window.Show();
        // Drops the events of Show, so that the loop compares clicks only.
        TakeEvents();

        // The unlocked pass comes second and so also proves that a lock can be undone.
        foreach (var isLocked in new[] { true, false })
        {
            _window.Lock(isLocked);
            // The click comes from the simulated player and not from Button.Click, because the
            // lock has to stop real input on its way to the button.
            _stage.Player.Click(_window.View.Close);
            _stage.Play();
            Assert.Equal(isLocked ? [] : ["click"], TakeEvents());
            // Interactable stays true even under the lock, so the button doesn't change to its
            // disabled look.
            Assert.True(_window.View.Close.Interactable);
        }
    }

    [Fact]
    public void Texts_follow_the_players_language()
    {
        Assert.Equal("Tools", _window.View.Title.Value);

        _stage.Texts.ChangeLanguage("German");
        Assert.Equal("Werkzeuge", _window.View.Title.Value);
    }

    /// <summary>
    /// Empties the list as well, so each assertion sees just the events since the previous call.
    /// </summary>
    private string[] TakeEvents()
    {
        var events = _events.ToArray();
        _events.Clear();
        return events;
    }

    private sealed class WindowView : UiViewCanvasGroup
    {
        public Text Title { get; private set; } = null!;

        public Button Close { get; private set; } = null!;

        public static WindowView Create()
        {
            var view = new WindowView { FadeGroup = new FadeGroup() };
            view.Sized(600, 400).And(view.FadeGroup).With(
                view.Title = new Text().At(Side.Top),
                view.Close = new Button().Sized(100, 60).And(new Image()));
            view.Body = view.RectOf();
            view.Localize(view.Title, "title");
            return view;
        }
    }

    private sealed class WindowPresenter : UiWindowPresenter<WindowView>
    {
        public override void Initialize()
        {
            base.Initialize();
            // Each test begins with a closed window. The first call to show it therefore raises
            // the whole series of events, not the short one of a window that is already open.
            _view.Object.Active = false;
        }
    }
}
