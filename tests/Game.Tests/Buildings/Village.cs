/*
 * Runs the real code for buildings on a small stage with virtual time, so that tests can play
 * through unlocking and upgrading. The constructor fills a container with the real building,
 * workshop and trade parts and answers other requests with given services or fakes. A test adds
 * plots and tables first, then calls StartLevel, which hands the scene and the saved game to the
 * receivers, and afterwards moves things on with Play, Upgrade, Build or PlayerReaches. Results
 * are read from Record, SaveCount, ShownBuildings and the building views.
 */
using Game.Battle;
using Game.Buildings;
using Game.Effects;
using Game.Entities;
using Game.Goods;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Tests.Tables;
using Game.Trade;
using Game.Ui;
using Game.Units;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Tests.Buildings;

/// <summary>A home level with a few buildings, in which only the code for buildings runs.</summary>
public sealed class Village : IDisposable, INavMeshController
{
    /// <summary>
    /// Virtual time starts at a fixed date, so results don't depend on the day on which the tests
    /// run.
    /// </summary>
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly SceneLoadedDto _level = new();
    private readonly ReactiveProperty<int> _playerLevel = new(1);
    private readonly Contexts _contexts = new();
    private readonly GameData _gameData;

    /// <param name="services">Real services, which replace fakes.</param>
    public Village(params object[] services)
    {
        // The game data reads from the loop's own asset module, the one to which AddPlot, AddGoods
        // and FillTable add later.
        _gameData = new GameData(_loop.Module<Assets>()
            .With<BuildingsData>().With<InteractiveObjectsData>().With<SoundData>())
        {
            delayBeforeMoveToUnlock = 1,
            delayMoveToUnlock = 1,
            delayMoveToBuild = 1,
        };

        // For a type without a binding, the first service that implements it wins; otherwise a
        // fake without prepared answers is created.
        Container = new Container(_loop.Stage.Active)
        {
            Fallback = type => services.FirstOrDefault(type.IsInstanceOfType) ?? Fake.For(type),
        };
        Container.Bind(_gameData);
        Container.Bind(_contexts.Game).AsSelf();
        // The village plays the navigation mesh itself and reports completion at once, so no
        // construction waits for a mesh.
        Container.Bind<INavMeshController>(this);
        Bind<ILocalizationProvider>((nameof(ILocalizationProvider.Get), ""));
        Bind<ICharactersController>((nameof(ICharactersController.CheckPlayerMainDistancePosition), true));
        // The controller and StartLevel use the same Record, so what the game code writes to it
        // can be read by the test directly.
        Bind<IGameDataController>((nameof(IGameDataController.CurrentGameData), Record));
        // The level is given out as a reactive property, so code that observes it reacts to
        // PlayerReaches while the level is running.
        Bind<IPlayerService>((nameof(IPlayerService.Player),
            Fake.For<IPlayer>((nameof(IPlayer.Level), _playerLevel.ToReadOnlyReactiveProperty()))));
        // Capacities come back unchanged, as if no capacity upgrade had been bought.
        Bind<IUpgradeBuildingXCapacityPlusY>(
            (nameof(IUpgradeBuildingXCapacityPlusY.GetUpgradeValue), (string _, int value) => value));

        Container.Install(new BuildingInstaller());
        Container.Install(new WorkshopInstaller());
        Container.Install(new TradeInstaller());
        Container.Bind<PresentationQueue>();
        Container.Bind<TargetBuildingProvider>();
        Container.Bind<PoolController>();
        Container.Bind<GoodsInTransit>();
        Container.Bind<CurrencyFlights>();
        Container.Bind<CounterFlights>();
        Container.Bind<HeroDelivery>();
        Container.Bind<GoodsForTask>();
        Container.Bind<DeliveryOptions>();
        Container.Bind<PriceHelp>();
        Container.Signals.Subscribe<SignalSaveGame>(() => SaveCount++);
    }

    public Container Container { get; }

    /// <summary>The saved game.</summary>
    public GameDataVo Record { get; } = new();

    public int SaveCount { get; private set; }

    /// <summary>Ids of the plots that were shown to the player because they have been unlocked.</summary>
    public List<string> ShownBuildings { get; } = [];

    public IBuildingsController Buildings => Container.Get<IBuildingsController>();

    /// <summary>
    /// Single throws if the id is unknown or was added twice, so ids have to be unique within a
    /// village.
    /// </summary>
    public BuildingView this[string id] => _level.Buildings.Single(building => building.BuildingData.Id == id);

    public void Dispose() => _loop.Dispose();

    /// <summary>Adds a plot for a building that has three levels, and looks like a ruin, a hut or a house.</summary>
    public BuildingView AddPlot(string id, bool standsFromTheStart = false, (string Id, int Level)? requires = null,
        params SceneComponent[] roles)
    {
        var buildingData = new BuildingData { Name = id };
        buildingData.SetMaxLevel(3);
        _loop.Module<Assets>().Add($"Game/Buildings/{id}", buildingData);
        // Without a requirement the list of required buildings is left untouched.
        if (requires is { } requirement)
        {
            buildingData.SetRequiredBuildings(
                [new() { BuildingId = requirement.Id, Level = requirement.Level }], _gameData);
        }

        SceneObject[] stages = [new("ruin"), new("hut"), new("house")];
        var levelView = new LevelView { Levels = LevelViewVo.OneByOne(stages) };
        var building = new BuildingView
        {
            BuildingData = buildingData,
            LevelView = levelView,
            ActivateOnStart = standsFromTheStart,
            IsLocked = true,
            UpgradeData = new UpgradeBuildingData { Name = id + UpgradeBuildingData.NameEnd },
        };
        // Both entries keep their default values. A test that needs particular costs has to set
        // them itself.
        building.UpgradeData.SetResourceLevels(
            new Dictionary<int, UpgradeBuildingJson> { [1] = new(), [2] = new() }, _gameData);

        // The id serves as asset name, object name and map id alike, so one string finds the
        // building everywhere.
        var plot = new SceneObject(id) { Components = { building, new MapGuid(id) } };
        foreach (var role in roles)
            plot.Add(role);

        // The level view needs an object of its own before the stages can be added below
        // levelView.Object in the next lines.
        plot.Add(new SceneObject("look") { Components = { levelView } });
        foreach (var stage in stages)
            levelView.Object.Add(stage);

        _loop.Stage.Add(plot);
        // StartLevel injects only the buildings in this list, so a plot added after it would miss
        // both injection and loading.
        _level.Buildings.Add(building);
        return building;
    }

    public SceneObject Add(SceneObject sceneObject) => _loop.Stage.Add(sceneObject);

    public void AddGoods(params string[] names)
    {
        foreach (var name in names)
            _loop.Module<Assets>().Add($"Game/Currency/{name}", new CurrencyData { Name = name });
    }

    public void FillTable<T>(Action<T> fill) where T : DataContainerBase, new()
    {
        // The table gets its game data before the rows are filled in, and ApplyData runs after
        // them, so that it works on the finished rows.
        var table = new T { GameData = _gameData };
        fill(table);
        table.ApplyData();
        _loop.Module<Assets>().With(table);
    }

    /// <summary>Prepares the buildings in the same way as the start of a level.</summary>
    public void StartLevel()
    {
        Container.Start();
        foreach (var building in _level.Buildings)
            Container.Inject(building);
        // Subscribed before any data is loaded, so that unlocks which happen during loading are
        // recorded too. A second call of StartLevel would record each id twice.
        Buildings.OnBuildingUnlock.Subscribe(building => ShownBuildings.Add(building.BuildingData.Id));

        // Receivers get the buildings of the scene before the saved state that refers to them.
        foreach (var receiver in Container.GetAll<ISceneDataLoad>())
            receiver.SetSceneData(_level);
        foreach (var receiver in Container.GetAll<ISetLoadedData>())
            receiver.SetLoadedData(Record, useDefaultData: false);

        Container.Signals.Fire<SignalLevelPrepareComplete>();
        // A short stretch of time lets work that was put off by the signal finish before the test
        // goes on.
        Play(0.1);
    }

    public void Play(double seconds) => _loop.RunVirtual(seconds);

    public void PlayerReaches(int level) => _playerLevel.Value = level;

    /// <summary>Starts an upgrade whose price has been paid.</summary>
    public void Upgrade(string id)
    {
        Container.Signals.Fire(new SignalStartBuildingUpgrade(this[id].Entity, DisableEffects: false));
        Play(0.1);
    }

    /// <summary>Raises a building by one level, as its construction does.</summary>
    public void Build(string id)
    {
        // The level and the active state change before the signal, so listeners already see the
        // building as it stands now.
        this[id].LevelUp();
        this[id].SetIsActive(true);
        Container.Signals.Fire(new SignalBuildingBuild(this[id]));
        Play(0.1);
    }

    /// <summary>
    /// Completion is reported within the call, even if the caller asked to skip a frame.
    /// </summary>
    void INavMeshController.BuildNavMesh(Action? complete, bool shouldSkipFrame) => complete?.Invoke();

    void INavMeshController.UpdateNavMeshOnNextFrame()
    {
    }

    void INavMeshController.UpdateNavMeshNow(bool fireSignal, Action? complete) => complete?.Invoke();

    private void Bind<T>(params (string Member, object? Answer)[] answers) where T : class =>
        Container.Bind(Fake.For<T>(answers));
}
