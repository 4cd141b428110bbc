/*
 * Plays the game's goods animations in a small scene with a tree, a hero, a pay zone and a pile.
 * Build adds the objects, then starts a container with the game's own services, and last runs all
 * steps at once so that one picture shows every movement. The steps ask the container for the
 * flight and currency services, and where a balance has to change, they pass a callback that does
 * it. Meadow stands in for the level and forwards to LootWorld what it does not answer itself.
 */
using Content.Models;
using Content.Screens;
using Content.Units;
using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.World;
using Showcase.Screens;
using Support;

namespace Showcase.Loot;

/// <summary>
/// All movements of goods: to the hero, to what the player pays for, to the ground, to a pile and to the counters on the
/// screen.
/// </summary>
public sealed class GoodsOnTheirWay : Exhibit
{
    private static readonly Vector3 TreeTop = new(-3.6f, 1.3f, 1);

    private static readonly Mesh Pad =
        Shapes.Cylinder(1, 0.05f, 32, 0.02f).Paint(Color.White).ToMesh("Pay zone", Finish.Loose);

    private Container _container = null!;
    private CharacterView _hero = null!;
    private TriggerZone _zone = null!;
    private StockFormation _pile = null!;

    public override string Group => "Loot";

    public override float PictureAfter => 1;

    private ICurrencyController Currencies => _container.Get<ICurrencyController>();

    private CurrencyFlights Flights => _container.Get<CurrencyFlights>();

    public override void Build(Scene scene)
    {
        Showroom.Furnish(scene, 7, 0.8f, 42);
        // The objects come first, because the services are given the hero that is created here.
        AddObjects(scene);
        StartServices(scene);
        // Steps is an iterator, so each step is done before the next is made. The pile is
        // therefore emptied right after it was ordered, when most of its flights have not begun.
        foreach (var step in Steps())
            step.Do();
    }

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new("Chop", () => Flights.PlayerMainAddCurrency(AmountOf("Wood", 10), TreeTop, _hero.Transform,
            () => Currencies.AddCurrency(AmountOf("Wood", 10))), 2);
        // The coins are taken from the balance item by item in the callback, out of the 12,000 in
        // the saved game.
        yield return new("Pay", () => Flights.SpendGradualResources(new CurrencyWallet(),
            AmountOf(GameData.REGULAR_COINS, 60), _zone.Transform.Position, _hero.Transform,
            item => Currencies.SpendCurrency(item.CurrencyAmount), complete: null, useSpeed: false), 3);
        yield return new("Scatter", () => Flights.DropLootInGround(AmountOf("Stone", 8), TreeTop,
            shouldStack: false, maxInDrop: 5, curveMult: 1.4f), 3);
        yield return new("Pile up", PileUp, 3);
        yield return new("Empty the pile", () => Flights.DropCurrencyByLootList(TakePile(), _hero.Transform,
            playSound: true, item => Currencies.AddCurrency(item.CurrencyAmount!)), 2);
        // Only the flight to the counter is played here; unlike Chop, the step passes no callback
        // that adds to the balance.
        yield return new("Reward", () =>
            _container.Get<CounterFlights>().SpendGradualToResourcePanel(AmountOf("Gem", 12), _hero.Transform), 2);
    }

    private CurrencyAmount AmountOf(string id, long amount) => new(Currencies.GetCurrencyDataById(id), amount);

    private void PileUp()
    {
        // Stops after nine apples or as soon as the pile has no free slot, so a repeated step only
        // fills the gaps.
        for (var i = 0; i < 9 && _pile.GetFreeItem() is { } slot; i++)
        {
            var item = _container.Get<ILootAnimationFactory>().Create(Currencies.GetCurrencyDataById("Apple")!);
            item.SetCurrencyAmount(AmountOf("Apple", 1));
            item.Transform.Position = TreeTop;
            item.SetBlockDestroy(true);
            // The apple is entered for its slot now and not when it lands, so that the next pass
            // looks for another one.
            _pile.Add(item, slot);
            // The apples leave 0.1 seconds apart, the ninth after 0.8. The callback uses item and
            // slot, which are new in each pass, and not the loop's counter.
            _pile.Loop.Timers.After(i * 0.1, () => Flights.DropCurrencyLoot(item, slot.Indicator, playSound: true,
                landed =>
                {
                    StockFormation.SetPositionInStock(landed, slot);
                    // The local position is relative to the parent, so zero puts the apple exactly
                    // on that origin.
                    landed.Transform.LocalPosition = Vector3.Zero;
                })).EndWith(item);
        }
    }

    private List<LootAnimation> TakePile()
    {
        // Items without a parent stay in the pile. The list is complete before the loop starts,
        // because the loop removes items from the collection that the query reads.
        var items = _pile.LootAnimations.Where(static item => item.Transform.Parent is not null).ToList();
        foreach (var item in items)
        {
            _pile.FreeItem(item);
            _pile.RemoveLootAnimation(item);
        }

        return items;
    }

    private void AddObjects(Scene scene)
    {
        scene.Add(new SceneObject("Tree")
        {
            Transform = { LocalPosition = TreeTop with { Y = 0 } },
            Components = { new MeshRenderer(Trees.Oak[0]) },
        });
        var body = Figures.Warden.Build();
        body.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
        _hero = body.Add(new CharacterView { CurrentNormalizedSpeed = 1 });
        scene.Add(body);

        _zone = new TriggerZone();
        scene.Add(new SceneObject("Zone")
        {
            Transform = { LocalPosition = new Vector3(3, 0, -0.8f) },
            Components = { _zone, new MeshRenderer(Pad) { Tint = Color.White.WithAlpha(0.7f) } },
        });

        _pile = new StockFormation();
        var pile = new SceneObject("Pile")
        {
            Transform = { LocalPosition = new Vector3(2.4f, 0.15f, 1.6f) },
            Components = { _pile },
        };
        // Three rows of three, 0.55 apart: for i = 5 the place is at (1.1, 0, 0.55).
        for (var i = 0; i < 9; i++)
            pile.Add(new SceneObject("Place") { Transform = { LocalPosition = new Vector3(i % 3, 0, i / 3) * 0.55f } });
        scene.Add(pile);
        // Init has to wait until the nine places are attached, as they are the slots that PileUp
        // fills.
        _pile.Init();
    }

    private void StartServices(Scene scene)
    {
        var canvas = scene.Add(Canvas.OnScreen("CanvasUI", 0).Object).Get<Canvas>()!;
        var audioSource = new AudioSource();
        scene.Add(new SceneObject("Speaker") { Components = { audioSource } });

        // Types that are not bound below are answered by Fake.For.
        _container = new Container(scene) { Fallback = Fake.For };
        _container.Bind(Samples.GameData);
        // This one object serves both the fake data controller and the currency controller, so the
        // two start from the same balances.
        var savedGame = new GameDataVo { Currencies = { [GameData.REGULAR_COINS] = 12_000, ["Wood"] = 12, ["Gem"] = 5 } };
        _container.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), savedGame)));
        _container.Bind(new Contexts().Game).AsSelf();

        _container.Bind<SceneController>().With(LoadingScreens.Clouds());
        _container.Bind<ApplicationState>();
        _container.Bind<Game.App.TimeProvider>();
        _container.Bind<LocalizationProvider>();
        _container.Bind<LocalizationSetter>();
        _container.Bind<BuildingsProvider>();
        _container.Bind<GameCameraProvider>();
        // Bound as itself, so that Meadow can receive it while Meadow takes the role of
        // ILootWorld.
        _container.Bind<LootWorld>().AsSelf();
        _container.Bind<Meadow>().With(_hero);
        _container.Bind<LootAnimationFactory>();
        _container.Bind<PoolController>();
        _container.Bind<GoodsInTransit>();
        _container.Bind<CurrencyController>().Eager();
        _container.Bind<CurrencyFlights>();
        _container.Bind<CounterFlights>();
        _container.Bind<GoodsForTask>();
        _container.Bind<PriceHelp>();

        _container.BindViewPresenter<UiPlayerResourcesView, UiPlayerResourcesViewPresenter>(
            Samples.Template<UiPlayerResourcesView>(), canvas);
        // Subscribed before Start, so that sounds fired while the services start are heard too.
        // Signals without a clip are passed over.
        _container.Signals.Subscribe<SignalPlaySoundFx>(signal =>
        {
            if (signal.SoundFxData?.Clip is { } clip)
                audioSource.PlayOneShot(clip);
        });

        _container.Start();
        // The balances are loaded once the services run and before Build plays the steps that
        // spend them.
        _container.Get<CurrencyController>().SetLoadedData(savedGame, useDefaultData: false);
    }

    /// <summary>The level, but without any units other than the hero.</summary>
    private sealed class Meadow(LootWorld level, CharacterView hero) : ILootWorld
    {
        public CharacterView Hero => hero;

        public bool IsBattleWon => false;

        public Quaternion CameraRotation => level.CameraRotation;

        public Vector3 GetPositionBesideHero(Vector3 position) => level.GetPositionBesideHero(position);

        /// <summary>
        /// The ground here is flat at height 0, so the tree top at (-3.6, 1.3, 1) gives (-3.6, 0,
        /// 1).
        /// </summary>
        public Vector3 GetGroundPosition(Vector3 point) => point with { Y = 0 };

        public Vector3 GetCounterPoint(CurrencyData? currency) => level.GetCounterPoint(currency);

        public void OnCounterReached(CurrencyData? currency) => level.OnCounterReached(currency);

        public void ShowGain(CurrencyAmount amount) => level.ShowGain(amount);

        public void ShowEffect(Template effect, Transform root, Vector3 position) =>
            level.ShowEffect(effect, root, position);

        public bool IsAudible(Vector3 position) => true;

        public void Release(LootAnimation item) => level.Release(item);
    }
}
