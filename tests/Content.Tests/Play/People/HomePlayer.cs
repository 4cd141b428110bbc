using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using Content.Scenes;
using Content.Tests.Play.Conditions;
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Controls;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Plays the complete game as a new player does: with the movement stick, in virtual time.</summary>
public sealed class HomePlayer : IDisposable
{
    /// <summary>
    /// With FRAMES=uneven, each frame has one of these rates at random, as on a real computer. This shows faults that even frames
    /// hide, such as goods that fly past their goal. Only for simulated players: some tests need frames of equal length.
    /// </summary>
    private static readonly int[] UnevenRates = [144, 60, 60, 60, 60, 30, 30, 10];

    private static readonly string? Frames = Environment.GetEnvironmentVariable("FRAMES");

    private readonly Random? _frameRateRandom = Frames == "uneven" ? new Random(1) : null;
    private readonly GameLoop _loop;
    private readonly Container _project;
    private readonly Walker _walker;
    private readonly Services _services = new();

    /// <param name="play">Replaces the code of the game that adds the logic to a level.</param>
    public HomePlayer(GameLoop? loop = null, string first = PrefsKeys.SplashSceneName, Action<Scene, Container>? play = null,
        bool isDebug = false)
    {
        _loop = loop ?? new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        Log.Written += NoteError;
        _loop.Stage.MakePersistent(new SceneObject("Services") { Components = { _services } });
        _project = GameScenes.Prepare(_loop, play, isDebug);
        _walker = new Walker(_loop);
        _loop.Module<InputDevices>().Source = _walker;
        Run(UiTest.LoadGame(first));
    }

    /// <summary>The rules of the game count seconds, so the tests pass at other frame rates, too: FRAMES=60 ./test</summary>
    public int FramesPerSecond { get; set; } = Frames is null or "uneven" ? 30 : int.Parse(Frames, CultureInfo.InvariantCulture);

    /// <summary>
    /// When the player leaves the game, in seconds. Whatever he does then ends with an <see
    /// cref="OperationCanceledException"/>.
    /// </summary>
    public double LeavesAt { get; set; } = double.MaxValue;

    public List<string> Errors { get; } = [];

    /// <summary>For accidental input. Everything else has a method here.</summary>
    public ScriptedInput Input => _walker.Finger;

    public GameLoop Loop => _loop;

    /// <summary>What the camera shows.</summary>
    public CameraView View => _loop.Module<MainCamera>().View;

    /// <summary>Time played, in seconds.</summary>
    public double Now => _loop.Clock.Time;

    /// <summary>False while the hero is defeated.</summary>
    public bool HasHero => _walker.Hero is not null;

    public CharacterView Hero => _walker.Hero ?? throw new InvalidOperationException("There is no hero");

    /// <summary>All units that are neither enemies nor the hero. At home, they include villagers.</summary>
    public List<CharacterView> Soldiers =>
        All<CharacterView>().FindAll(static unit => unit is { HasInit: true, IsMainPlayer: false, IsEnemy: false });

    public List<CharacterView> Raiders =>
        All<CharacterView>().FindAll(static unit => unit is { HasInit: true, IsEnemy: true });

    public Vector3 Camera => View.Position;

    /// <summary>Text of the current mission.</summary>
    public string? Task => _loop.Stage.Find<UiMissionActiveView>()?.TextCaption.Value;

    /// <summary>Position of the arrow that the player sees, or null.</summary>
    public Vector3? Arrow => _loop.Module<ArrowPriority>().Visible?.Transform.Position;

    /// <summary>Number of customers in all queues.</summary>
    public int Customers => _loop.Stage.FindAll<CharacterFormation>().Sum(static queue => queue.Character.Count);

    /// <summary>Where the hero is and what is on the screen, for failure messages.</summary>
    public string Situation => $"The hero is at {_walker.Hero?.Transform.Position}, target {_walker.Goal}, arrow {Arrow}, views "
        + string.Join(", ", _loop.Stage.FindAll<UiView>().Select(static view => view.GetType().Name).Distinct());

    private GameDataVo SavedGame => _project.Get<IGameDataLoadController>().CurrentGameData.GameDataVo;

    /// <summary>Amount of all goods, without those on the hero's back.</summary>
    private long Goods => SavedGame.Currencies.Where(static good => good.Key != "RegularCoins").Sum(static good => good.Value);

    /// <summary>Amount that the player owns, including goods on the hero's back.</summary>
    public long this[string currency]
    {
        get
        {
            var savedGame = SavedGame;
            return savedGame.Currencies.GetValueOrDefault(currency) + savedGame.LevelVo.HeroLoad.GetValueOrDefault(currency);
        }
    }

    public void Dispose()
    {
        _loop.Quit();
        SaveCheck.Compare(SavedGame, _loop.Module<DataFolder>());
        Log.Written -= NoteError;
        _loop.Dispose();
    }

    public void Play(double seconds)
    {
        _loop.RunVirtual(Math.Min(seconds, LeavesAt - Now), GetFrameSeconds);
        if (Now >= LeavesAt - 0.001)
            throw new OperationCanceledException();
    }

    /// <summary>Simulates a computer that sleeps: the calendar advances, the game doesn't.</summary>
    public void Sleep(double seconds) => _loop.RunFrame(seconds);

    /// <summary>Runs an action in the course of a frame, as the code of the game does.</summary>
    public void RunInFrame(Action action)
    {
        _loop.Timers.NextFrame(action);
        Play(0.1);
    }

    /// <summary>Runs a test step to its end.</summary>
    public void Run(IEnumerable step) => UiTest.Run(step, Play);

    /// <summary>Fails if the condition isn't satisfied in time.</summary>
    public void WaitUntil(Func<bool> predicate, double atMost,
        [CallerArgumentExpression(nameof(predicate))] string text = "") =>
        Run(UiTest.WaitUntil(predicate, atMost, text));

    /// <summary>Also ends in time while the game is paused.</summary>
    /// <returns>False if the condition wasn't satisfied in time.</returns>
    public bool Until(Func<bool> isDone, double atMost)
    {
        var end = _loop.Clock.UnscaledTime + atMost;
        while (!isDone())
        {
            // No time passes after the game was quit.
            if (_loop.Clock.UnscaledTime > end || _loop.IsQuitting)
                return false;

            Play(0.1);
        }

        return true;
    }

    /// <summary>Waits until views that have just opened can be used.</summary>
    public void WaitForNewViews() => Until(() => !_loop.Module<Canvases>().ClickDelays.IgnoresClicks, atMost: 1);

    /// <summary>Returns null while the view isn't visible.</summary>
    public T? Screen<T>() where T : UiView => _loop.Stage.Find<T>();

    /// <summary>Returns a view or a part of one, or null while it isn't visible.</summary>
    public T? Shown<T>() where T : SceneComponent => _loop.Stage.Find<T>();

    public void WaitForScreen<T>(double atMost = 20) where T : UiView =>
        Run(UiTest.AssertViewActive<T>(projectScope: null, atMost));

    public void WaitUntilClosed<T>(double atMost = 20) where T : UiView =>
        Run(UiTest.AssertViewInactive<T>(projectScope: null, atMost));

    /// <summary>Waits until the text is visible.</summary>
    public void Read(string words, double atMost = 25) =>
        Run(UiTest.WaitFor(new LabelTextAppeared("", words), atMost));

    /// <summary>Presses the button with this name or caption.</summary>
    public void Press(string button, double atMost = 2) => Run(UiTest.Press(button, atMost));

    /// <summary>Presses a button that has an icon instead of a caption.</summary>
    public void Press<T>(Func<T, Selectable?> choose, double atMost = 2,
        [CallerArgumentExpression(nameof(choose))] string name = "") where T : UiView
    {
        var button = new ButtonAccessible($"{typeof(T).Name}: {name}", () => Screen<T>() is { } screen ? choose(screen) : null);
        Run(UiTest.Press(button, atMost));
    }

    /// <summary>Clicks on the control even if something covers it.</summary>
    public void Tap(SceneComponent control)
    {
        _walker.Finger.Click(control);
        Until(() => _walker.Finger.IsDone, atMost: 1);
    }

    /// <summary>Clicks on the point of the screen at which a position in the world is visible.</summary>
    public void ClickAt(Vector3 position) => Input.Click(ToScreen(position));

    /// <summary>Returns the point of the screen at which a position in the world is visible.</summary>
    public Vector2 ToScreen(Vector3 position)
    {
        var point = View.WorldToScreen(position);
        return new Vector2(point.X, point.Y);
    }

    /// <summary>
    /// Whether the button can be pressed without scrolling. Time passes while a view or price that has just appeared doesn't
    /// react to clicks yet.
    /// </summary>
    public bool CanPress(Selectable button)
    {
        WaitForNewViews();
        if (!button.Interactable)
            return false;

        var accessible = new ButtonAccessible("", () => button);
        return accessible.Satisfied()
            || (button is { IsPayButton: true, IsRunning: true } && Until(accessible.Satisfied, Pointers.DoubleClickSeconds));
    }

    /// <summary>Turns the mouse wheel over the list until the button can be pressed.</summary>
    public void ScrollTo(Selectable button)
    {
        var list = button.Object.GetInParents<ScrollView>();
        for (var i = 0; i < 40 && list is not null && !CanPress(button); i++)
        {
            var direction = ScriptedInput.PositionOf(button) - ScriptedInput.PositionOf(list);
            var isFurtherOn = list.Axes == Axes.Horizontal ? direction.X > 0 : direction.Y < 0;
            _walker.Finger.MoveTo(list).Wheel(isFurtherOn ? -1 : 1);
            Play(0.2);
        }
    }

    /// <summary>Returns a service of the current level, for everything that a player can't do.</summary>
    public T GetService<T>() where T : class => _services.Level.Get<T>();

    public List<T> All<T>() where T : SceneComponent => _loop.Stage.FindAll<T>(withInactive: true);

    public BuildingView Building(string id) =>
        _loop.Stage.FindAll<BuildingView>().First(building => building.BuildingData.Id == id);

    /// <summary>Returns what the next level of a building costs.</summary>
    public static IReadOnlyList<CurrencyAmount> PricesOf(BuildingView building) => building.Level == 0
        ? building.BuildingData.PricesBuild
        : building.UpgradeData!.GetDataForLevel(building.Level).UpgradePrices;

    public static Vector3 Zone(BuildingView building, string name) => building.Object.Find(name)!.Transform.Position;

    public bool Has(string name) => _loop.Stage.FindObject(name).Exists();

    public Vector3 PositionOf(string name) => _loop.Stage.FindObject(name)!.Transform.Position;

    /// <summary>Returns the distance between the hero and a position.</summary>
    public float DistanceTo(Vector3 position) => Vector3.Distance(Hero.Transform.Position, position);

    /// <summary>Returns a tree or another object from which the good can be harvested now.</summary>
    public InteractiveObject FindResource(string currency) => All<InteractiveObject>()
        .First(thing => thing.CanCollect && thing.CollectedCurrency?.Id == currency);

    public bool CanReach(Vector3 position) => _loop.Module<WalkableGround>().HasPath(Hero.Transform.Position, position);

    /// <param name="within">Maximum distance from the position, in world units.</param>
    public bool CanReach(Vector3 position, float within) => CanReach(position)
        && _loop.Module<WalkableGround>().TryFindNearest(position, within, WalkableGround.AllAreas, out _);

    /// <returns>False if the hero didn't arrive in time.</returns>
    public bool WalkTo(Vector3 position, double atMost = 40)
    {
        _walker.Goal = position;
        return Until(() => _walker.Goal is null, atMost);
    }

    /// <summary>Releases the stick, which would otherwise move the selection in windows.</summary>
    public void Stop() => _walker.Goal = null;

    /// <summary>Walks to the price of the building's next level, and stays there.</summary>
    public void Pay(BuildingView building) => WalkTo(Zone(building, building.Level == 0 ? "Build zone" : "Upgrade zone"));

    /// <summary>Walks to where goods are delivered, and stays there until no more are taken.</summary>
    public void DeliverTo(Vector3 position)
    {
        WalkTo(position);
        Play(1.5);
        var previousGoods = long.MaxValue;
        while (Goods < previousGoods)
        {
            previousGoods = Goods;
            Play(1);
        }
    }

    /// <summary>Walks to a position just in front of an object that can be picked up.</summary>
    public bool WalkToPickup(string name) => WalkTo(PositionOf(name) + new Vector3(0, 0, -1.2f));

    /// <summary>Harvests the nearest resources, one after the other.</summary>
    public void Harvest(string currency, long amount, double atMost = 240)
    {
        var end = _loop.Clock.UnscaledTime + atMost;
        while (HasHero && this[currency] < amount && _loop.Clock.UnscaledTime < end)
        {
            var position = Hero.Transform.Position;
            var resource = _loop.Stage.FindAll<InteractiveObject>()
                .Where(thing => thing.CanCollect && thing.CollectedCurrency?.Id == currency
                    && thing.CheckApplyDamageCondition(Hero, isBaseTarget: false))
                .OrderBy(thing => Vector3.Distance(position, thing.Transform.Position))
                .FirstOrDefault(thing => CanReach(thing.Transform.Position));
            if (resource is null)
                return;

            WalkTo(HarvestPosition.Find(resource, position, View, _loop.Module<WalkableGround>()));
            Until(() => !resource.Exists() || !resource.CanCollect, 12);
        }
    }

    /// <summary>Aims with the ballista at which the hero stands.</summary>
    /// <returns>False if the position is out of range.</returns>
    public bool AimAt(Vector3 position)
    {
        _walker.Marker = Shown<BallistaTargetIndicator>()?.Transform;

        // The fire button only appears after the marker has been moved.
        var isAimed = WalkTo(position + Vector3.UnitX, atMost: 4) && WalkTo(position, atMost: 4);
        _walker.Marker = null;
        _walker.Goal = null;

        // Waits until the button has appeared.
        Play(0.6);
        return isAimed;
    }

    private double GetFrameSeconds() =>
        1.0 / (_frameRateRandom is null ? FramesPerSecond : UnevenRates[_frameRateRandom.Next(UnevenRates.Length)]);

    private void NoteError(LogRecord record)
    {
        if (record.Level >= LogLevel.Error)
            Errors.Add($"{record.Text} {record.StackTrace}");
    }

    /// <summary>Receives the services of every level.</summary>
    private sealed class Services : InjectedSceneComponent
    {
        [field: Inject]
        public Container Level { get; set; } = null!;
    }
}
