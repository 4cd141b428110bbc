/*
 * Tests which goods the resources panel shows, in which order and with which numbers. ShowPanel
 * registers the currency data, binds fake controllers that read this class's dictionaries, and
 * opens the panel. SetAmount then changes a balance and announces it, Play lets the panel react,
 * and the tests compare the texts of the visible items and of the shared entry. With a limit on
 * the last changes, goods that don't fit move to the shared entry.
 */
using Game.App;
using Game.Goods;
using Game.Tables;
using Game.UiViews;
using Game.Units;
using R3;

namespace Game.Tests.Ui;

public sealed class ResourcesPanelTests : IDisposable
{
    private readonly ScreenStage _stage = new();
    /// <summary>
    /// The fake currency controller reads this at each call, so a test can change an amount after
    /// the panel has opened.
    /// </summary>
    private readonly Dictionary<string, long> _balance = [];
    /// <summary>
    /// What characters carry, apart from the balance. Goods without an entry count as 0.
    /// </summary>
    private readonly Dictionary<string, long> _carriedAmounts = [];
    private readonly Subject<string> _changedCurrencies = new();
    private readonly Subject<Unit> _initialized = new();
    /// <summary>
    /// Set by ShowPanel, which each test has to call before anything else.
    /// </summary>
    private UiPlayerResourcesViewPresenter _panel = null!;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Goods_appear_with_the_first_piece_and_count_up()
    {
        ShowPanel(lastCount: 0, (GameData.REGULAR_COINS, 10), ("Wood", 0));
        Assert.Equal(["RegularCoins 10"], GetVisibleItems());

        SetAmount("Wood", 1250);
        _stage.Play(0.1);
        // The number is still on its way after 0.1 seconds, so the range leaves out both 0 and the
        // final 1250.
        Assert.InRange(_panel.GetResourceItems()["Wood"]!.Amount, 1, 1249);

        _stage.Play(0.5);
        Assert.Equal(["RegularCoins 10", "Wood 1.2K"], GetVisibleItems());
    }

    [Fact]
    public void What_matters_is_always_there_and_what_has_run_out_stays()
    {
        ShowPanel(lastCount: 0, (GameData.REGULAR_COINS, 0), ("Wood", 5), ("Stone", 0));
        SetAmount("Wood", 0);
        _stage.Play(1);
        // Wood ran out before any time had passed and isn't shown yet. It joins the panel as "Wood
        // 0" together with Stone below, which makes three items.
        Assert.Equal(["RegularCoins 0"], GetVisibleItems());

        // The number counts up from 0, but the item is visible from the beginning.
        SetAmount("Stone", 1);
        for (var i = 0; i < 10; i++)
        {
            _stage.Play(0.1);
            Assert.Equal(3, GetVisibleItems().Length);
        }

        Assert.Equal(["RegularCoins 0", "Stone 1", "Wood 0"], GetVisibleItems());
    }

    [Fact]
    public void A_small_panel_shows_the_largest_amounts_then_the_last_changes_and_the_rest_in_a_shared_entry()
    {
        ShowPanel(lastCount: 2, (GameData.REGULAR_COINS, 10), ("Gem", 2), ("Wood", 4), ("Plank", 3), ("Stone", 0), ("Wool", 0));
        // Wool has a balance of 0 and still appears with 6 in the shared entry, because its data
        // lets characters carry it. The two places in the panel go to the largest balances, Wood 4
        // and Plank 3.
        _carriedAmounts["Wool"] = 6;
        _stage.Play(1);
        Assert.Equal(["RegularCoins 10", "Plank 3", "Wood 4"], GetVisibleItems());
        Assert.Equal(["2 Gem", "6 Wool"], GetOtherItems());

        SetAmount("Stone", 3);
        _stage.Play(0.5);
        // Stone has just changed and takes the place of Plank. Within the panel the goods stand in
        // descending SortOrder, so Stone with 5 precedes Wood with 3.
        Assert.Equal(["RegularCoins 10", "Stone 3", "Wood 4"], GetVisibleItems());

        SetAmount("Wood", 3);
        _stage.Play(0.5);
        Assert.Equal(["RegularCoins 10", "Stone 3", "Wood 3"], GetVisibleItems());

        // Wood changed after Stone did, so Stone is now the older of the two and gives way to Gem,
        // even though it entered the panel later than Wood.
        SetAmount("Gem", 3);
        _stage.Play(0.5);
        Assert.Equal(["RegularCoins 10", "Wood 3", "Gem 3"], GetVisibleItems());

        Assert.Equal(["3 Plank", "3 Stone", "6 Wool"], GetOtherItems());
    }

    [Fact]
    public void The_window_shows_as_many_of_the_last_changes_as_fit()
    {
        ShowPanel(lastCount: 7, (GameData.REGULAR_COINS, 10), ("Wood", 4), ("Stone", 0), ("Plank", 2));
        SetAmount("Stone", 3);

        SetWindowWidth(1800);
        Assert.Equal(["RegularCoins 10", "Plank 2", "Stone 3", "Wood 4"], GetVisibleItems());

        // Only one of the goods fits beside the coins. Stone is kept because it changed last,
        // although there is more Wood.
        SetWindowWidth(600);
        Assert.Equal(["RegularCoins 10", "Stone 3"], GetVisibleItems());

        // Widening the window brings the others back, so the narrow layout must not forget them.
        SetWindowWidth(1800);
        Assert.Equal(["RegularCoins 10", "Plank 2", "Stone 3", "Wood 4"], GetVisibleItems());

        void SetWindowWidth(float width)
        {
            _stage.Loop.Module<Screen>().Set(new Vector2(width, 1000), 1);
            // Gives the panel time to adapt to the new size before the items are read.
            _stage.Play(0.5);
        }
    }

    /// <param name="lastCount">Number of recently changed goods that a small panel shows, or 0 for all goods.</param>
    private void ShowPanel(int lastCount, params (string Id, int Amount)[] balance)
    {
        var assets = _stage.Loop.Module<Assets>();
        foreach (var (id, amount) in balance)
        {
            // Stored first because SortOrder is taken from the count below: the first of the goods
            // gets 1, the next one 2.
            _balance[id] = amount;
            assets.Add($"Game/Currency/{id}", new CurrencyData
            {
                Name = id,
                SortOrder = _balance.Count,
                IsImportant = id == GameData.REGULAR_COINS,
                ShouldPlayerStack = id == "Wool",
            });
        }

        _stage.Container.Bind(Fake.For<ISceneController>());
        _stage.Container.Bind(Fake.For<ICharactersController>((nameof(ICharactersController.GetLoadAmount),
            (string currency) => _carriedAmounts.GetValueOrDefault(currency))));
        // GetAmount is faked with an object parameter, so that one delegate answers for an id and
        // for a CurrencyData. Captions are plain ids, which gives texts such as "2 Gem" in the
        // shared entry.
        _stage.Container.Bind(Fake.For<ICurrencyController>(
            (nameof(ICurrencyController.Currencies), _balance),
            (nameof(ICurrencyController.OnCurrencyChange), _changedCurrencies),
            (nameof(ICurrencyController.OnCurrencyInitComplete), _initialized),
            (nameof(ICurrencyController.GetCaptionLocalize), (CurrencyData currency) => currency.Id),
            (nameof(ICurrencyController.GetAmount), (object currency) =>
                _balance[currency as string ?? ((CurrencyData)currency).Id])));
        _panel = _stage.Open<UiPlayerResourcesView, UiPlayerResourcesViewPresenter>(() => CreatePanelView(lastCount));
        // A Subject doesn't repeat past values for new subscribers, so this has to come after Open
        // has created the presenter.
        _initialized.OnNext(Unit.Default);
    }

    /// <summary>
    /// The id must be one that was given to ShowPanel, as only those have currency data.
    /// </summary>
    private void SetAmount(string id, long amount)
    {
        // The balance changes before the event, because subscribers run within OnNext and read the
        // new amount from there.
        _balance[id] = amount;
        _changedCurrencies.OnNext(id);
    }

    /// <summary>
    /// Covers both collections of the panel in the order of the hierarchy, so important items come
    /// before the rest.
    /// </summary>
    private string[] GetVisibleItems() => [.. _panel.View.Object.GetAllInChildren<UiResourceItemView>()
        .Select(item => $"{item.CurrencyId} {item.TextAmount.Value}")];

    private string[] GetOtherItems() => [.. _panel.View.CollectionOthers.GetItems().Select(static item => item.TextAmount.Value)];

    private static UiPlayerResourcesView CreatePanelView(int lastCount)
    {
        var itemTemplate = new Template<UiResourceItemView>("Item", CreateItemView);
        var view = new UiPlayerResourcesView
        {
            ShouldUseLastResourcesCount = lastCount > 0,
            LastResourcesCount = lastCount,
        };
        return view.Stretched().With(
            view.CollectionImportantResourceItems = new() { CollectionTemplate = itemTemplate },
            view.CollectionResourceItems = new() { CollectionTemplate = itemTemplate },
            view.ButtonOthers = new Button().Stretched(),
            view.CollectionOthers = new() { CollectionTemplate = new Template<UiCurrencyView>("Other", CreateOtherView) });
    }

    private static SceneObject CreateOtherView()
    {
        var cell = new UiCurrencyView();
        return cell.With(cell.Icon = new Image(), cell.TextAmount = new Text()).Object;
    }

    private static SceneObject CreateItemView()
    {
        var row = new UiResourceItemView();
        return row.With(row.ImageIcon = new Image(), row.TextAmount = new Text()).Object;
    }
}
