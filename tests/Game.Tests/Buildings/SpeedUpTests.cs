/*
 * Checks what the speed-up window charges and how much waiting time it takes away. The constructor
 * binds faked services whose answers read and change the test's own counters, then creates the
 * popup. A test sets the ticket count if it needs one, calls Open to show the popup with a running
 * timer, clicks buttons and compares the counters with the seconds that the popup reported to its
 * callback.
 */
using Game.App;
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.Tests.Ui;
using Game.UiViews;
using R3;

namespace Game.Tests.Buildings;

public sealed class SpeedUpTests : IDisposable
{
    private readonly ScreenStage _stage = new(("ui_popupSpeedUp_skip_now", "Finish now", "Fertig"));
    private readonly List<int> _skippedSeconds = [];
    private readonly UiTimerSpeedUpPopupViewPresenter _popup;
    /// <summary>
    /// Sums the amounts passed to SpendCurrency, whichever currency they are in.
    /// </summary>
    private long _spentGems;
    private int _ticketCount;

    public SpeedUpTests()
    {
        var ads = new AdsData();
        // One advertisement or ticket is worth 300 seconds and one gem 60, and the prices expected
        // below follow from these two ratios.
        SettingNames.Apply(ads,
        [
            new() { Key = "skip_time_to_rw_ratio", Value = "300" },
            new() { Key = "skip_time_to_currency_ratio", Value = "60" },
            new() { Key = "skip_time_currency", Value = "Gem" },
        ]);

        _stage.Container.Bind(ads);
        _stage.Loop.Module<Engine.Storage.Assets>().Add("Game/Currency/Gem", new CurrencyData { Name = "Gem" });
        Bind<IApplicationState>((nameof(IApplicationState.OnApplicationPause), Observable.Never<bool>()));
        Bind<IUiOfferNotEnoughViewPresenter>();
        Bind<ISceneController>();
        Bind<ITimeProvider>((nameof(ITimeProvider.UtcNow), () => _stage.Loop.Clock.UtcNow));
        // The faked advertisement reports success at once, within the call that shows it.
        Bind<IAdController>((nameof(IAdController.IsRewardedAvailable), true),
            (nameof(IAdController.ShowRewarded), (string _, Action<bool> complete, bool _) => complete(true)));
        // The player can afford any price. The ticket answers are delegates, so they read and
        // lower the count that a test sets after the constructor has run.
        Bind<ICurrencyController>((nameof(ICurrencyController.HasCurrency), true),
            (nameof(ICurrencyController.HasTickets), () => _ticketCount > 0),
            (nameof(ICurrencyController.SpendTicketReward), () => _ticketCount--),
            (nameof(ICurrencyController.SpendCurrency), (CurrencyAmount amount, bool _) => _spentGems += amount.Amount));
        _popup = _stage.Open<UiTimerSpeedUpPopupView, UiTimerSpeedUpPopupViewPresenter>(CreateView);
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(60, 1, "Finish now")]
    [InlineData(61, 2, "Finish now")]
    [InlineData(301, 6, "-05:00")]
    public void Gems_skip_all_the_time_that_is_left(int remainingSeconds, int expectedPrice, string advertisementSaves)
    {
        Open(remainingSeconds);
        // An advertisement saves 300 seconds, so with 301 left the label shows "-05:00", while 60
        // or 61 seconds would be covered completely and the label says "Finish now".
        Assert.Equal(advertisementSaves, _popup.View.TextSkipCountRw.Value);

        _popup.View.ButtonCurrencyClaim.Click();
        Assert.Equal(expectedPrice, _spentGems);
        // A started minute costs a whole gem, yet only the real remainder is skipped: 61 seconds
        // cost 2 gems and report 61, not 120.
        Assert.Equal([remainingSeconds], _skippedSeconds);
    }

    [Fact]
    public void A_ticket_is_spent_for_time_only()
    {
        _ticketCount = 2;
        Open(1000);
        _popup.View.ButtonTicketsClaim.Click();

        // A click on a closed window spends nothing.
        _popup.Close();
        _popup.View.ButtonTicketsClaim.Click();

        Assert.Equal(1, _ticketCount);
        // A single entry proves that the click after closing reported nothing either.
        Assert.Equal([300], _skippedSeconds);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void The_time_that_a_ticket_saves_is_shown_only_if_there_is_one(int tickets, bool isShown)
    {
        // The popup was created while the count was 0, so it has to look at the tickets again when
        // it is opened.
        _ticketCount = tickets;
        Open(1000);
        Assert.Equal(isShown, _popup.View.RootRewards.Active);
    }

    private static UiTimerSpeedUpPopupView CreateView()
    {
        var view = new UiTimerSpeedUpPopupView { FadeGroup = new FadeGroup(), ButtonRewardClaim = new() };
        // The ticket button and the advertisement button share this box, whose object becomes
        // RootRewards, so hiding that object hides both.
        var rewards = new Box().With(
            view.ButtonTicketsClaim = new Button(),
            view.ButtonRewardClaim.With(view.ButtonRewardClaim.Button = new Button()));
        view.RootRewards = rewards.Object;
        return view.Stretched().And(view.FadeGroup).With(
            rewards,
            view.Body = new Box().RectOf(),
            view.TextTimer = new Text(),
            view.TextSkipCountCurrency = new Text(),
            view.TextSkipCountRw = new Text(),
            view.ImageSlider = new Slider(),
            view.ButtonClose = new Button(),
            view.ButtonCurrencyClaim = new Button(),
            view.UiCurrencyViewButtonCurrencyClaim = new UiCurrencyView { Icon = new Image(), TextAmount = new Text() });
    }

    private void Open(int remainingSeconds)
    {
        // The callback is handed over before the timer starts, and it collects the skipped seconds
        // in the list that the tests compare.
        _popup.Open("hut", "place", _skippedSeconds.Add);
        _popup.StartTimer(remainingSeconds, 2000);
    }

    private void Bind<T>(params (string, object?)[] answers) where T : class =>
        _stage.Container.Bind(Fake.For<T>(answers));
}
