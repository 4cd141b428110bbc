/*
 * Drives the presenters of single windows through their exhibits and checks what the views show
 * afterwards. Each test calls Open, which places an exhibit on the stage of the shared loop and
 * lets some virtual time pass, so that opening steps and animations can run. The test then clicks
 * buttons, fires signals or calls the presenter, and moves time on with RunVirtual where an effect
 * needs it. Services such as currencies and signals are taken from the exhibit, so a test changes
 * the same state that its window reads.
 */
using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.World;
using R3;
using Showcase.Screens;

namespace Showcase.Tests;

/// <summary>Plays screens in their exhibits. Most of them are in no level yet.</summary>
public sealed class PresenterExhibitTests : IDisposable
{
    /// <summary>
    /// xUnit creates an instance of this class for each test case, so every case has its own loop
    /// and stage and starts at the same moment.
    /// </summary>
    private readonly GameLoop _loop = new(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_market_buys_whole_stocks_and_rounds_the_price_down()
    {
        var exhibit = Open(new ItemSellWindow());
        var currencies = exhibit.Services.Get<ICurrencyController>();
        var row = exhibit.Presenter.View.CollectionUiItemSellItems.GetItems()[0];
        // The event reports the plain gain of 10 for both sales, although the second one pays 20,
        // so the coins received can't be read from it.
        var exchanges = new List<(long Gain, long Price)>();
        exhibit.Presenter.OnExchange.Subscribe(exchange =>
            exchanges.Add((exchange.AddCurrency.Amount, exchange.SpendCurrency.Amount)));

        SellAndExpect(10, row.ButtonExchange.Click);
        SellAndExpect(20, () => exhibit.Presenter.Exchange(row, true));
        Assert.Equal([(10, 7), (10, 7)], exchanges);

        void SellAndExpect(long coins, Action sell)
        {
            // A sale spends the whole stock of 7, so it has to be filled up before the next one
            // can be made.
            currencies.SetCurrency(new CurrencyAmount(row.ResourceExchange.SourceCurrency, 7));
            AssertCanSell(true);
            Assert.Equal("10", row.TargetCurrency.TextAmount.Value);
            Assert.Equal("20", row.TargetCurrencyReward.TextAmount.Value);

            // Only the difference counts, which keeps the coins at the start and those of the
            // earlier sale out of the result.
            var coinsBefore = currencies.GetAmount(GameData.REGULAR_COINS);
            sell();
            Assert.Equal(coins, currencies.GetAmount(GameData.REGULAR_COINS) - coinsBefore);
            AssertCanSell(false);
        }

        void AssertCanSell(bool expected)
        {
            // Each button has an empty counterpart that is active just when the button can't be
            // used, so the two pairs must switch together.
            Assert.Equal(expected, row.ButtonExchange.Interactable);
            Assert.Equal(expected, row.ButtonExchangeReward.Interactable);
            Assert.Equal(!expected, row.ButtonExchangeEmpty.Active);
            Assert.Equal(!expected, row.ButtonExchangeRewardEmpty.Active);
        }
    }

    [Theory]
    [InlineData(9, 3)]
    [InlineData(14, 0)]
    public void The_castle_lists_all_buildings_and_sells_its_levels_until_the_last_one(int buildings, int placeholders)
    {
        // There are at least 12 entries: 9 buildings leave 3 placeholders, while 14 buildings
        // exceed the minimum and leave none.
        var exhibit = Open(new TownHallWindow { BuildingCount = buildings, EntryCount = 12 });
        var view = exhibit.Presenter.View;
        var tiles = view.CollectionItems.GetItems();
        Assert.Equal(buildings, tiles.Count(static tile => tile.Building.Active));
        Assert.Equal(placeholders, tiles.Count(static tile => !tile.Building.Active));

        var castle = exhibit.Services.Get<IBuildingsProvider>().GetTownHallEntity()!.Building;
        var currencies = exhibit.Services.Get<ICurrencyController>();
        // The upgrade button decides when the loop ends, and the counter only predicts the level:
        // a click that didn't raise the castle by exactly one would fail in the next pass.
        for (var level = castle.Level; view.ButtonUpgrade.Object.Active; level++)
        {
            // Filling up all currencies in every pass keeps the price from ending the upgrades
            // before the last level does.
            foreach (var currency in currencies.CurrencyData.Values)
                currencies.SetCurrency(new CurrencyAmount(currency, 1_000_000));

            Assert.Equal(level, castle.Level);
            Assert.Equal($"{level + 1}", view.TextNextLevel.Value);
            Assert.False(view.MaxLevel.Active);

            view.ButtonUpgrade.Click();
            Assert.True(view.MaxLevelFx.Active);

            // The effect follows every upgrade, not just the last, and must be over after 2.1
            // seconds, or the next pass couldn't tell a new effect from the old one.
            _loop.RunVirtual(2.1);
            Assert.False(view.MaxLevelFx.Active);
        }

        // Without this check, a castle at level 1 whose button was never active would skip the
        // loop unnoticed.
        Assert.True(castle.Level > 1);
        Assert.True(view.MaxLevel.Active);
    }

    [Fact]
    public void Soldiers_are_upgraded_until_their_last_level()
    {
        var rows = Open(new UnitUpgradeWindow()).Presenter.View.CollectionUnitUpgrade.GetItems();
        AssertShows(rows[0], level: "1", isLastLevel: false);

        rows[0].ButtonUpgrade.Click();
        AssertShows(rows[0], level: "2", isLastLevel: false);

        // The number stays at 2 after this second upgrade; that the last level is reached shows
        // only in MaxLevel taking the place of the stats.
        rows[0].ButtonUpgrade.Click();
        AssertShows(rows[0], level: "2", isLastLevel: true);

        rows[0].ButtonUpgrade.Click();
        AssertShows(rows[1], level: "1", isLastLevel: true);

        static void AssertShows(UiUnitUpgradeItemView row, string level, bool isLastLevel)
        {
            Assert.Equal(level, row.TextLevelNumber.Value);
            Assert.Equal(!isLastLevel, row.StatsRoot.Active);
            Assert.Equal(isLastLevel, row.MaxLevel.Active);
        }
    }

    [Fact]
    public void Only_buildings_with_a_name_are_announced()
    {
        var exhibit = Open(new UnlockBuildingBanner());
        // The empty name is what the banner has to recognise; the rest is there so that the
        // building can be injected and opened.
        var nameless = new BuildingView { BuildingData = new BuildingData { Name = "" }, LevelView = new LevelView() };
        // Builds on the services of the exhibit but has its own localization provider, a fake, and
        // answers with fakes for what is not bound.
        var withoutTexts = new Container(_loop.Stage.Active, exhibit.Services) { Fallback = Fake.For };
        withoutTexts.Bind(Fake.For<ILocalizationProvider>());
        withoutTexts.Inject(new SceneObject("Nameless") { Components = { nameless, new MapGuid("Nameless") } });
        _loop.RunVirtual(2);

        exhibit.Presenter.Open(nameless);
        // The banner still carries the name from the exhibit, so the call with the nameless
        // building has not overwritten it.
        Assert.Equal("Kitchen", exhibit.Presenter.View.TextBuildingName.Value);

        _loop.RunVirtual(1.5);
        Assert.False(exhibit.Presenter.IsShow());

        // The same call again, now that the banner has gone: it must not bring it back either.
        exhibit.Presenter.Open(nameless);
        Assert.False(exhibit.Presenter.IsShow());
    }

    [Fact]
    public void Soldiers_are_ordered_where_there_is_room_for_them()
    {
        // After 0.7 seconds the window is still closed, and 0.2 seconds later its items can be
        // clicked, so the two times enclose the moment of opening.
        var exhibit = Open(new SquadOrders(), seconds: 0.7);
        Assert.False(exhibit.Presenter.IsShow());

        _loop.RunVirtual(0.2);
        var items = exhibit.Presenter.View.CollectionCharacterSelectItem.GetItems();
        foreach (var item in items)
            item.ButtonSelect.Click();
        _loop.RunVirtual(0.1);

        // Level, number of soldiers, and whether more can be ordered.
        Assert.Equal([("2", "1", true), ("1", "1", true), ("3", "0", false)], items.Select(static item =>
            (item.TextLevel.Value, item.TextCount.Value, item.ButtonSelect.Interactable && item.Slider.Object.Active)));
    }

    [Fact]
    public void A_free_shot_is_offered_while_nothing_covers_it_and_the_ballista_rests()
    {
        var exhibit = Open(new FreeShotOffer(), seconds: 0.2);
        var view = exhibit.Presenter.View;
        var signals = exhibit.Services.Signals;
        var shoot = exhibit.Steps().First();
        var rest = exhibit.Steps().Last();
        // Stands for any window that covers the offer, in contrast to the hints view, which is
        // shown without hiding it.
        var window = new UiView();

        (string Event, Action Do, bool IsOffered)[] events =
        [
            ("offer", static () => { }, true),
            ("hint", () => signals.Fire(new SignalShowView(exhibit.Services.Get<UiHintsView>())), true),
            ("window opens", () => signals.Fire(new SignalShowView(window)), false),
            ("window closes", () => signals.Fire(new SignalHideView(window)), true),
            ("shot", shoot.Do, false),
            ("end of a long attack", () => { _loop.RunVirtual(60); rest.Do(); }, true),
            ("end of the offer", () => _loop.RunVirtual(view.SliderLeftTime.Value * 5), false),
            ("next offer", () => _loop.RunVirtual(0.1), true),
        ];
        // Each event starts from the state that the one before has left, so their order matters.
        // The slider is read only when its event runs, and so gives the time that is left after
        // the attack. The name is the message of a failed check.
        foreach (var (name, act, isOffered) in events)
        {
            act();
            Assert.True(isOffered == view.IsExpanded, name);
        }
    }

    [Fact]
    public void The_game_is_paused_until_the_player_has_decided_whether_the_hero_is_healed()
    {
        var exhibit = Open(new RescueWindow());
        var pauses = new List<bool>();
        // Subscribed only after the exhibit was opened, so a pause from the opening is not in the
        // list. The first pass therefore adds just false, and the second adds true when the window
        // is shown again and false when it is closed.
        exhibit.Services.Signals.Subscribe<SignalGamePause>(signal => pauses.Add(signal.Pause));

        foreach (var button in new[] { exhibit.Presenter.View.ButtonNoThanks, exhibit.Presenter.View.ButtonRestoreHp })
        {
            exhibit.Presenter.ShowWithAnimation();
            button.Click();
            _loop.RunVirtual(1);
            Assert.False(exhibit.Presenter.IsShow());
        }

        Assert.Equal([false, true, false], pauses);
    }

    [Fact]
    public void The_timer_of_the_next_customer_ends_when_it_is_hidden()
    {
        Open(new OrdersWindow());
        var timer = _loop.Stage.FindAll<UiTradeOfferPortraitItemView>()[^1];
        Assert.InRange(timer.ImagePortraitTimer.Fill, 20 / 60f, 22 / 60f);

        // Hiding must end the timer and not merely suspend it: once the object is active again,
        // five seconds no longer change the fill.
        timer.Object.Active = false;
        _loop.RunVirtual(1);
        timer.Object.Active = true;
        var fill = timer.ImagePortraitTimer.Fill;
        _loop.RunVirtual(5);
        Assert.Equal(fill, timer.ImagePortraitTimer.Fill);
    }

    /// <summary>
    /// Sets the language before opening because tests compare English texts such as Kitchen. Tests
    /// that look at a moment during the opening pass fewer seconds than the default.
    /// </summary>
    private T Open<T>(T exhibit, double seconds = 1) where T : Exhibit
    {
        ExhibitCatalog.Language = "English";
        exhibit.Open(_loop.Stage);
        _loop.RunVirtual(seconds);
        return exhibit;
    }
}
