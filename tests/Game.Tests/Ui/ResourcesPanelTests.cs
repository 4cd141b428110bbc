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
    private readonly Dictionary<string, long> _purse = [];
    private readonly Dictionary<string, long> _back = [];
    private readonly Subject<string> _changed = new();
    private readonly Subject<Unit> _filled = new();
    private UiPlayerResourcesViewPresenter _panel = null!;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Goods_appear_with_the_first_piece_and_count_up()
    {
        Open(lastCount: 0, (GameData.REGULAR_COINS, 10), ("Wood", 0));
        Assert.Equal(["RegularCoins 10"], Seen());

        Change("Wood", 1250);
        _stage.Play(0.1);
        Assert.InRange(_panel.GetResourceItems()["Wood"]!.Amount, 1, 1249);

        _stage.Play(0.5);
        Assert.Equal(["RegularCoins 10", "Wood 1.2K"], Seen());
    }

    [Fact]
    public void What_matters_is_always_there_and_what_has_run_out_stays()
    {
        Open(lastCount: 0, (GameData.REGULAR_COINS, 0), ("Wood", 5), ("Stone", 0));
        Change("Wood", 0);
        _stage.Play(1);
        Assert.Equal(["RegularCoins 0"], Seen());

        Change("Stone", 1);

        // Counts up from 0 at first.
        for (var i = 0; i < 10; i++)
        {
            _stage.Play(0.1);
            Assert.Equal(3, Seen().Length);
        }

        Assert.Equal(["RegularCoins 0", "Stone 1", "Wood 0"], Seen());
    }

    [Fact]
    public void A_small_panel_shows_the_largest_amounts_then_the_last_changes_and_the_rest_in_a_shared_entry()
    {
        Open(lastCount: 2, (GameData.REGULAR_COINS, 10), ("Gem", 2), ("Wood", 4), ("Plank", 3), ("Stone", 0), ("Wool", 0));
        _back["Wool"] = 6;
        _stage.Play(1);
        Assert.Equal(["RegularCoins 10", "Plank 3", "Wood 4"], Seen());
        Assert.Equal(["2 Gem", "6 Wool"], Others());

        foreach (var (good, seen) in new[] { ("Stone", "Stone 3, Wood 4"), ("Wood", "Stone 3, Wood 3"), ("Gem", "Wood 3, Gem 3") })
        {
            Change(good, 3);
            _stage.Play(0.5);
            Assert.Equal($"RegularCoins 10, {seen}", string.Join(", ", Seen()));
        }

        Assert.Equal(["3 Plank", "3 Stone", "6 Wool"], Others());
    }

    [Fact]
    public void The_window_shows_as_many_of_the_last_changes_as_fit()
    {
        Open(lastCount: 7, (GameData.REGULAR_COINS, 10), ("Wood", 4), ("Stone", 0), ("Plank", 2));
        Change("Stone", 3);
        foreach (var (width, seen) in new[] { (1800, "Plank 2, Stone 3, Wood 4"), (600, "Stone 3"), (1800, "Plank 2, Stone 3, Wood 4") })
        {
            _stage.Loop.Module<Screen>().Set(new Vector2(width, 1000), 1);
            _stage.Play(0.5);
            Assert.Equal($"RegularCoins 10, {seen}", string.Join(", ", Seen()));
        }
    }

    private void Open(int lastCount, params (string Id, int Amount)[] purse)
    {
        var assets = _stage.Loop.Module<Assets>();
        foreach (var (id, amount) in purse)
        {
            _purse[id] = amount;
            assets.Add($"Game/Currency/{id}", new CurrencyData
            {
                Name = id,
                SortOrder = _purse.Count,
                IsImportant = id == GameData.REGULAR_COINS,
                ShouldPlayerStack = id == "Wool",
            });
        }

        _stage.Container.Bind(Fake.For<ISceneController>());
        _stage.Container.Bind(Fake.For<ICharactersController>((nameof(ICharactersController.GetLoadAmount),
            (string currency) => _back.GetValueOrDefault(currency))));
        _stage.Container.Bind(Fake.For<ICurrencyController>(
            (nameof(ICurrencyController.Currencies), _purse),
            (nameof(ICurrencyController.OnCurrencyChange), _changed),
            (nameof(ICurrencyController.OnCurrencyInitComplete), _filled),
            (nameof(ICurrencyController.GetCaptionLocalize), (CurrencyData good) => good.Id),
            (nameof(ICurrencyController.GetAmount), (object currency) =>
                _purse[currency as string ?? ((CurrencyData)currency).Id])));
        _panel = _stage.Open<UiPlayerResourcesView, UiPlayerResourcesViewPresenter>(() =>
        {
            var view = new UiPlayerResourcesView
            {
                ShouldUseLastResourcesCount = lastCount > 0,
                LastResourcesCount = lastCount,
            };
            return view.Stretched().With(
                view.CollectionImportantResourceItems = new() { CollectionTemplate = new Template<UiResourceItemView>("Row", Row) },
                view.CollectionResourceItems = new() { CollectionTemplate = new Template<UiResourceItemView>("Row", Row) },
                view.ButtonOthers = new Button().Stretched(),
                view.CollectionOthers = new() { CollectionTemplate = new Template<UiCurrencyView>("Other", Other) });
        });
        _filled.OnNext(Unit.Default);
    }

    private void Change(string id, long amount)
    {
        _purse[id] = amount;
        _changed.OnNext(id);
    }

    private string[] Seen() => [.. _panel.View.Object.GetAllInChildren<UiResourceItemView>()
        .Select(item => $"{item.CurrencyId} {item.TextAmount.Value}")];

    private string[] Others() => [.. _panel.View.CollectionOthers.GetItems().Select(static item => item.TextAmount.Value)];

    private static SceneObject Other()
    {
        var cell = new UiCurrencyView();
        return cell.With(cell.Icon = new Image(), cell.TextAmount = new Text()).Object;
    }

    private static SceneObject Row()
    {
        var row = new UiResourceItemView();
        return row.With(row.ImageIcon = new Image(), row.TextAmount = new Text()).Object;
    }
}
