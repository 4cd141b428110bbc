/*
 * Builds a small game around the real currency, loot and delivery services, and replaces what they
 * need from the rest of the game with fakes. The constructor registers the currencies, binds the
 * services, starts the container and puts the hero on the stage. A test then calls Load if it
 * needs balances, changes them through Currencies, and lets time pass with Play. The fakes read
 * the record, the hero and the two level flags from this object, while save requests and
 * statistics are collected from the container's signals.
 */
using Game.App;
using Game.Effects;
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Tests.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Tests.Goods;

/// <summary>A hero who owns currencies, in a level in which goods can fly.</summary>
public sealed class CurrencyWorld : IDisposable
{
    private readonly Subject<Unit> _quit = new();
    private readonly GameData _gameData;

    /// <param name="bindMore">Binds further services.</param>
    public CurrencyWorld(Action<Container>? bindMore = null)
    {
        Loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        _gameData = new GameData(Loop.Module<Assets>().With<IapData>());
        // Comes first because Shell refers to this object as the currency that it turns into.
        var coin = AddCurrency(new CurrencyData { Name = "Coin" });
        // Many expected numbers in the tests include these 3 pieces of wood.
        AddCurrency(new CurrencyData { Name = "Wood", StartValue = 3, PoolCount = 20 });
        AddCurrency(new CurrencyData { Name = "Shell", ConvertOnPickup = true, ConvertToCurrency = coin, ConversionRate = 0.7f });

        // Services that aren't bound below are answered by fakes, so a test needs to bind only
        // those whose behaviour matters to it.
        Container = new Container(Loop.Stage.Active) { Fallback = Fake.For };
        Container.Bind(_gameData);
        Container.Bind<Game.App.TimeProvider>();
        Container.Bind<GameCameraProvider>();
        Container.Bind<LootAnimationFactory>();
        Container.Bind<LootWorld>();
        Container.Bind<PoolController>();
        Container.Bind<GoodsInTransit>();
        Container.Bind<CurrencyController>().Eager();
        Container.Bind<CurrencyFlights>();
        Container.Bind<CounterFlights>();
        Container.Bind<HeroDelivery>();
        Container.Bind<GoodsForTask>();
        Container.Bind<DeliveryOptions>();
        // Passed as a function because Load replaces the record; a plain value would keep the fake
        // on the first one. Hero needs the same, as it is only created after the container has
        // started.
        Bind<IGameDataController>((nameof(IGameDataController.CurrentGameData), () => Record));
        Bind<IBattleController>((nameof(IBattleController.IsBattleWinInTravel), () => IsBattleWon));
        Bind<ISceneController>((nameof(ISceneController.IsTravelLevel), () => IsIsland));
        Bind<ICharactersController>((nameof(ICharactersController.PlayerMain), () => Hero),
            (nameof(ICharactersController.CheckPlayerMainDistancePosition), true));
        Bind<IApplicationState>((nameof(IApplicationState.OnApplicationQuit), _quit),
            (nameof(IApplicationState.OnApplicationPause), new Subject<bool>()));
        // Runs before the start, so that further services are known when the container creates the
        // eager ones.
        bindMore?.Invoke(Container);

        // Subscribed before the start, so signals that are fired while services start are counted
        // too.
        Container.Signals.Subscribe<SignalSaveGame>(() => SaveCount++);
        Container.Signals.Subscribe<SignalAnalyticsCustomSend>(signal => Reports.Add(string.Join(' ', signal.EventData.Values)));
        Container.Start();

        Hero = new CharacterView();
        Loop.Stage.Add(new SceneObject("hero") { Components = { Hero } });
    }

    public GameLoop Loop { get; }

    public Container Container { get; }

    public CharacterView Hero { get; }

    public bool IsBattleWon { get; set; }

    public bool IsIsland { get; set; }

    public GameDataVo Record { get; private set; } = new();

    public int SaveCount { get; private set; }

    /// <summary>Values of each event for the statistics.</summary>
    public List<string> Reports { get; } = [];

    public ICurrencyController Currencies => Container.Get<ICurrencyController>();

    public CurrencyFlights CurrencyFlights => Container.Get<CurrencyFlights>();

    public CounterFlights CounterFlights => Container.Get<CounterFlights>();

    /// <summary>Number of visible items.</summary>
    public int VisibleItemCount => Loop.Stage.FindAll<LootAnimation>().Count;

    public long GetBalance(string id) => Currencies.GetAmount(id);

    public void Dispose() => Loop.Dispose();

    /// <summary>
    /// Only works for the currencies that the constructor registers, since the data is looked up by
    /// its name.
    /// </summary>
    public CurrencyAmount Amount(string id, long amount) => new(_gameData.GetCurrencyData(id), amount);

    /// <summary>Starts the level with a saved game, or again with the current one.</summary>
    public void Load(GameDataVo? record = null)
    {
        // Without an argument, the same record object is loaded again, with all changes that were
        // made to it since.
        Record = record ?? Record;
        // The balances must be in place before the signal tells other services that the level has
        // begun.
        Container.Get<CurrencyController>().SetLoadedData(Record, useDefaultData: false);
        Container.Signals.Fire<SignalLevelStart>();
    }

    public void Play(double seconds) => Loop.RunVirtual(seconds);

    /// <summary>
    /// Only sends the quit event to its subscribers; the loop goes on and can still be played.
    /// </summary>
    public void Quit() => _quit.OnNext(Unit.Default);

    public Transform AddPlace(float x) =>
        Loop.Stage.Add(new SceneObject("place") { Transform = { LocalPosition = new Vector3(x, 0, 0) } }).Transform;

    private CurrencyData AddCurrency(CurrencyData currency)
    {
        // The path has to end with the name of the currency, by which Amount later asks for it.
        Loop.Module<Assets>().Add($"Game/Currency/{currency.Name}", currency);
        return currency;
    }

    private void Bind<T>(params (string Member, object? Answer)[] answers) where T : class =>
        Container.Bind(Fake.For<T>(answers));
}
