using Engine.Scenes;
using Engine.Storage;
using Engine.Ui;
using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Tables;
using Game.UiViews;
using Game.Units;
using Game.World;
using R3;
using Support;

namespace Game.Tests.Ui;

public sealed class ResourcesPanelTests : IDisposable
{
    private readonly ScreenStage _stage = new();
    private readonly Dictionary<string, long> _purse = [];
    private readonly Dictionary<string, long> _back = [];
    private readonly Subject<string> _changed = new();
    private readonly Subject<Unit> _filled = new();
    private UiPlayerResourcesViewPresenter _panel = null!;
    private readonly TaskGoods _taskGoods = new();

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
    public void All_that_he_has_is_in_sight_while_there_is_room()
    {
        Open(lastCount: 2, (GameData.REGULAR_COINS, 10), ("Gem", 2), ("Wood", 5), ("Stone", 0));
        Assert.Equal(["RegularCoins 10", "Gem 2", "Wood 5"], Seen());
        Assert.Empty(Others());
    }

    [Fact]
    public void With_little_room_his_task_and_the_last_change_come_first_and_all_else_shares_one_place()
    {
        Open(lastCount: 3, (GameData.REGULAR_COINS, 10), ("Gem", 2), ("Wood", 0), ("Stone", 0), ("Wool", 0));
        foreach (var good in new[] { "Wood", "Wool", "Stone" })
        {
            Change(good, 3);
            _stage.Play(0.5);
        }

        Assert.Equal(["RegularCoins 10", "Stone 3", "Wool 3"], Seen());
        Assert.Equal(["3", "2"], Others());

        _taskGoods.Keep([new CurrencyAmount(_stage.Loop.Module<Assets>().Get<CurrencyData>("Game/Currency/Wood"), 5)]);
        Change("Gem", 4);
        _stage.Play(1);
        Assert.Equal(["RegularCoins 10", "Gem 4", "Wood 3"], Seen());
        Assert.Equal(["3", "3"], Others());
    }

    [Fact]
    public void What_changed_without_room_is_right_when_it_is_seen()
    {
        Open(lastCount: 2, (GameData.REGULAR_COINS, 10), ("Wood", 1), ("Stone", 1), ("Wool", 1));
        Change("Wood", 7);
        _stage.Play(0.1);
        Change("Stone", 8);
        _stage.Play(1);
        Assert.Equal(["RegularCoins 10", "Stone 8"], Seen());
        Assert.Equal(["7", "1"], Others());
    }

    [Fact]
    public void What_he_carries_on_his_back_is_his_too()
    {
        Open(lastCount: 0, ("Wool", 2));
        _back["Wool"] = 4;
        _stage.Play(1);
        Assert.Equal(["Wool 6"], Seen());

        _back.Clear();
        _stage.Play(1);
        Assert.Equal(["Wool 2"], Seen());
    }

    private void Open(int lastCount, params (string Id, int Amount)[] purse)
    {
        var assets = _stage.Loop.Module<Assets>();
        foreach (var (id, amount) in purse)
        {
            _purse[id] = amount;
            assets.Add($"Game/Currency/{id}", new CurrencyData { Name = id, IsImportant = id is GameData.REGULAR_COINS or "Gem" });
        }

        _stage.Container.Bind(StandIn.For<ISceneController>());
        _stage.Container.Bind(StandIn.For<ICharactersController>((nameof(ICharactersController.GetLoadAmount),
            (string currency) => _back.GetValueOrDefault(currency))));
        _stage.Container.Bind(StandIn.For<IMissionsController>());
        _stage.Container.Bind(_taskGoods);
        _stage.Container.Bind(new PriceHelp(StandIn.For<IResourceTargetProvider>(), StandIn.For<IBuildingHints>()));
        _stage.Container.Bind(StandIn.For<ICurrencyController>(
            (nameof(ICurrencyController.Currencies), _purse),
            (nameof(ICurrencyController.OnCurrencyChange), _changed),
            (nameof(ICurrencyController.OnCurrencyInitComplete), _filled),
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
                view.ButtonOthers = new Button().With(view.TextOthers = new Text()),
                view.CollectionOthers = new() { CollectionTemplate = new Template<UiCurrencyView>("Other", Other) });
        });
        _filled.OnNext(Unit.Default);
    }

    private void Change(string id, long amount)
    {
        _purse[id] = amount;
        _changed.OnNext(id);
    }

    private IEnumerable<string> Seen() => _panel.View.Object.GetAllInChildren<UiResourceItemView>()
        .Select(item => $"{item.CurrencyId} {item.TextAmount.Value}");

    private IEnumerable<string> Others() => _panel.View.CollectionOthers.GetItems().Select(static item => item.TextAmount.Value);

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
