using Content.Clips;
using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Entities;
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Showcase.Levels;
using Support;

namespace Showcase.Screens;

/// <summary>
/// Base class for screens that run with their presenter and some buildings. Most of them aren't in any level yet. To use one
/// there, bind the view and its presenter in the installer of its feature.
/// </summary>
public abstract class PresenterExhibit<TView, TPresenter> : Exhibit where TView : UiView
    where TPresenter : UiPresenter<TView>
{
    public sealed override string Group => "Screens";

    public sealed override float PictureAfter => 1.2f;

    public Container Services { get; private set; } = null!;

    public TPresenter Presenter => Services.Get<TPresenter>();

    protected GameData GameData => Samples.GameData;

    protected TView View => Presenter.View;

    public sealed override void Build(Scene scene)
    {
        new HomeView().Build(scene);
        var canvas = scene.Add(Canvas.OnScreen("CanvasUI", 0).Object).Get<Canvas>()!;

        Services = new Container(scene) { Fallback = Fake.For };
        Services.Bind(GameData);
        var savedGame = new GameDataVo
        {
            Currencies = { [GameData.REGULAR_COINS] = 4000, ["Wood"] = 900, ["Stone"] = 900, [GameData.TOKEN] = 40 },
        };
        BindGameServices(savedGame);
        Bind(Services);
        foreach (var building in CreateBuildings())
        {
            scene.Add(building.Object);
            Services.Inject(building);
        }

        Services.BindViewPresenter<TView, TPresenter>(Samples.Template<TView>(), canvas);
        Services.Start();
        Services.Get<CurrencyController>().SetLoadedData(savedGame, useDefaultData: false);
        Open();
    }

    private void BindGameServices(GameDataVo savedGame)
    {
        Services.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), savedGame)));
        Services.Bind(new Contexts().Game).AsSelf();
        Services.Bind(Fake.For<ILocalizationProvider>((nameof(ILocalizationProvider.Get),
            (string key, object[] arguments) => Samples.Text(key, arguments))));
        Services.Bind<LocalizationSetter>();

        // Travel levels create no flying goods in advance, and none are needed here.
        Services.Bind(Fake.For<ISceneController>((nameof(ISceneController.IsTravelLevel), true)));

        // Every advertisement is watched to the end.
        Services.Bind(Fake.For<IAdController>((nameof(IAdController.IsRewardedOffered), true),
            (nameof(IAdController.IsRewardedAvailable), true),
            (nameof(IAdController.ShowRewarded), static (string _, Action<bool> complete, bool _) => complete(true))));

        Services.Bind<Game.App.TimeProvider>();
        Services.Bind<PoolController>();
        Services.Bind<BuildingsProvider>();
        Services.Bind<UpgradeProvider>();
        Services.Bind<GoodsInTransit>();
        Services.Bind<CurrencyController>();
    }

    protected virtual void Open() => Presenter.ShowWithAnimation();

    protected virtual void Bind(Container services)
    {
    }

    protected virtual IEnumerable<BuildingView> CreateBuildings() => [];

    /// <summary>Creates a building with the data that the window needs. It is invisible.</summary>
    protected BuildingView CreateBuilding(string id, int level, params ReadOnlySpan<ObjectComponent> roles)
    {
        var levelView = new LevelView();
        var view = new BuildingView
        {
            BuildingData = GameData.GetBuildingData(id)!,
            // The castle's upgrades have no price, so all buildings use those of a house.
            UpgradeData = GameData.GetUpgradeBuildingData()
                .First(static steps => steps.Name == "BuildingHouse1" + UpgradeBuildingData.NameEnd),
            LevelView = levelView,
            Level = level,
        };
        var building = new SceneObject(id)
        {
            Components = { view, new MapGuid(id) },
            Children = { new SceneObject("Look") { Components = { levelView, BuildingClips.Animator() } } },
        };
        foreach (var role in roles)
            building.Add(role);
        return view;
    }
}
