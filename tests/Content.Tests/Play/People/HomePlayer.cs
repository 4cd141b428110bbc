using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using Content.Scenes;
using Content.Tests.Play.Conditions;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Rewards;
using Game.Saves;
using Game.Trade;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Plays the real game as a new player does: with the stick, in virtual time.</summary>
public sealed class HomePlayer : IDisposable
{
    /// <summary>Frames a second. Rules count seconds, so the tests pass at other rates too: FRAMES=60 ./test</summary>
    private static readonly int FramesPerSecond =
        int.Parse(Environment.GetEnvironmentVariable("FRAMES") ?? "30", CultureInfo.InvariantCulture);

    /// <summary>Whatever window can be closed calls its button by one of these names.</summary>
    private static readonly string[] CloseButtons = ["ButtonClose", "CloseBtn"];

    private readonly GameLoop _loop;
    private readonly Container _project;
    private readonly Walker _walker;
    private readonly Services _services = new();

    /// <param name="play">Brings levels to life in another way than the game does.</param>
    public HomePlayer(GameLoop? loop = null, string first = PrefsKeys.SplashSceneName, Action<Scene, Container>? play = null,
        bool isDebug = false)
    {
        _loop = loop ?? new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        Log.Written += NoteError;
        _loop.Stage.MakeLasting(new SceneObject("Services") { Components = { _services } });
        _project = GameScenes.Prepare(_loop, play, isDebug);
        _walker = new Walker(_loop);
        _loop.Module<InputDevices>().Source = _walker;
        Run(UiTest.LoadGame(first));
    }

    public List<string> Errors { get; } = [];

    /// <summary>For what people do by accident. Everything else has its own word here.</summary>
    public ScriptedInput Finger => _walker.Finger;

    /// <summary>He may have fallen.</summary>
    public bool HasHero => _walker.Hero is not null;

    public CharacterView Hero => _walker.Hero ?? throw new InvalidOperationException("There is no hero");

    /// <summary>What the player reads that he is to do.</summary>
    public string? Task => _loop.Stage.Find<UiMissionActiveView>()?.TextCaption.Value;

    /// <summary>For the task that is done.</summary>
    public void TakeReward() => Press<UiMissionDoneView>(static reward => reward.ButtonGetReward, atMost: 25);

    public Vector3 Camera => _loop.Module<MainCamera>().View.Position;

    /// <summary>Where he is and what lies before him, for whoever wants to know why he got stuck.</summary>
    public string Situation => $"He is at {_walker.Hero?.Transform.Position}, goes to {_walker.Goal}, sees an arrow at {Arrow} and "
        + string.Join(", ", _loop.Stage.FindAll<UiView>().Select(static view => view.GetType().Name).Distinct());

    /// <summary>Null while it can't be seen.</summary>
    public T? Screen<T>() where T : UiView => _loop.Stage.Find<T>();

    /// <summary>Presses the button with this name or these words on it.</summary>
    public void Press(string button, double atMost = 2) => Run(UiTest.Press(button, atMost));

    /// <summary>For buttons with a picture instead of words.</summary>
    public void Press<T>(Func<T, Selectable?> choose, double atMost = 2,
        [CallerArgumentExpression(nameof(choose))] string name = "") where T : UiView =>
        Run(UiTest.Press(new ButtonAccessible($"{typeof(T).Name}: {name}",
            () => Screen<T>() is { } screen ? choose(screen) : null), atMost));

    /// <summary>Presses what a popup offers him first, what a hand points at, or else what closes the window.</summary>
    /// <returns>There was something to press.</returns>
    public bool Answer()
    {
        LookAround();
        Selectable?[] choices =
        [
            .. _loop.Stage.FindAll<Selectable>().Where(static button => button.IsAnswer && !IsInWorld(button)).Reverse(),
            // A reward is paid to who waits.
            .. from view in _loop.Stage.FindAll<UiView>().Where(static view => view is not UiRestView)
               from name in CloseButtons
               select view.GetType().GetProperty(name)?.GetValue(view) as Selectable,
        ];
        if (choices.OfType<Selectable>().Select(choice => new ButtonAccessible("", () => choice))
            .FirstOrDefault(static button => button.Satisfied()) is not { } button)
            return false;
        Run(UiTest.Press(button, timeout: 0));
        return true;
    }

    /// <summary>A price asks nothing: he may go on.</summary>
    private static bool IsInWorld(Selectable button) => button.Object.GetInParents<Canvas>() is { IsInWorld: true };

    /// <summary>Until nothing asks him any more: before that he can't walk.</summary>
    public void AnswerAll()
    {
        while (Answer())
            Play(0.5);
    }

    /// <summary>Whatever comes in this time, and until the camera has shown him all that has opened.</summary>
    public void AnswerFor(double seconds)
    {
        Until(() => Answer() && false, seconds);
        Until(() => !Answer() && !Ask<ITargetCameraController>().IsBlockFollowToLeader, atMost: 60);
    }

    /// <summary>Without scrolling or waiting.</summary>
    public bool CanPress(Selectable button)
    {
        LookAround();
        var accessible = new ButtonAccessible("", () => button);
        // A price that has just come up feels nothing yet.
        return button.Interactable && (accessible.Satisfied()
            || (button is { Pays: true, IsRunning: true } && Until(accessible.Satisfied, Pointers.DoubleClick)));
    }

    /// <summary>What has just opened can't be pressed yet.</summary>
    private void LookAround() => Until(() => !_loop.Module<Canvases>().IsSettling, atMost: 1);

    /// <summary>Waits until the words can be read.</summary>
    public void Read(string words, double atMost = 25) =>
        Run(UiTest.WaitFor(new LabelTextAppeared("", words), atMost));

    /// <summary>What has opened introduces itself, and wherever he clicks then he is led into its window.</summary>
    public void MeetNewFeature()
    {
        Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 60);
        Press<UiAccentHandView>(static hand => hand.ButtonClose, atMost: 5);
    }

    /// <summary>They open with the second level of the castle.</summary>
    public void MeetLessons()
    {
        MeetNewFeature();
        Press<UiUpgradesCastleView>(static window => window.ButtonClose, atMost: 5);
    }

    public void WaitForScreen<T>(double atMost = 20) where T : UiView =>
        Run(UiTest.AssertViewActive<T>(projectScope: null, atMost));

    public void WaitUntilClosed<T>(double atMost = 20) where T : UiView =>
        Run(UiTest.AssertViewInactive<T>(projectScope: null, atMost));

    public void WaitUntil(Func<bool> predicate, double atMost,
        [CallerArgumentExpression(nameof(predicate))] string text = "") =>
        Run(UiTest.WaitUntil(predicate, atMost, text));

    /// <summary>A step of a test, to its end.</summary>
    public void Run(IEnumerable step) => UiTest.Run(step, Play);

    /// <summary>Where the arrow hangs that he sees; null without one.</summary>
    public Vector3? Arrow => _loop.Module<ArrowTurns>().Seen?.Transform.Position;

    /// <summary>What he owns, on his back too.</summary>
    public long this[string currency]
    {
        get
        {
            var record = _project.Get<IGameDataLoadController>().CurrentGameData.GameDataVo;
            return record.Currencies.GetValueOrDefault(currency) + record.LevelVo.HeroLoad.GetValueOrDefault(currency);
        }
    }

    /// <summary>People who stand in a queue.</summary>
    public int Customers => _loop.Stage.FindAll<CharacterFormation>().Sum(static queue => queue.Character.Count);

    public void Dispose()
    {
        _loop.Quit();
        SaveCheck.Compare(_project.Get<IGameDataLoadController>().CurrentGameData.GameDataVo, _loop.Module<DataFolder>());
        Log.Written -= NoteError;
        _loop.Dispose();
    }

    /// <summary>A service of the level, for what no player can do.</summary>
    public T Ask<T>() where T : class => _services.Level.Get<T>();

    /// <summary>Saves the test the work for it.</summary>
    public void Give(string currency, long amount) => Ask<ICurrencyController>().AddCurrency(
        new CurrencyAmount(Ask<ICurrencyController>().GetCurrencyDataById(currency), amount), skipConverted: true);

    /// <summary>All that he has of it.</summary>
    public void Spend(string currency) => Ask<ICurrencyController>().SpendCurrency(
        new CurrencyAmount(Ask<ICurrencyController>().GetCurrencyDataById(currency), this[currency]));

    /// <summary>Seconds of play.</summary>
    public double Now => _loop.Clock.Time;

    /// <summary>In the middle of whatever he does then, with an <see cref="OperationCanceledException"/>.</summary>
    public double LeavesAt { get; set; } = double.MaxValue;

    public void Play(double seconds)
    {
        _loop.RunVirtual(Math.Min(seconds, LeavesAt - Now), FramesPerSecond);
        if (Now >= LeavesAt - 0.001)
            throw new OperationCanceledException();
    }

    /// <summary>His computer sleeps as well: the calendar goes on, the game doesn't.</summary>
    public void Sleep(double seconds) => _loop.RunFrame(seconds);

    /// <summary>Lets something happen in the course of a frame, as all that the game does.</summary>
    public void Happen(Action what)
    {
        _loop.Timers.NextFrame(what);
        Play(0.1);
    }

    public BuildingView Building(string id) =>
        _loop.Stage.FindAll<BuildingView>().First(building => building.BuildingData.Id == id);

    public bool Has(string name) => _loop.Stage.FindObject(name).Exists();

    public Vector3 Thing(string name) => _loop.Stage.FindObject(name)!.Transform.Position;

    public static Vector3 Zone(BuildingView building, string name) => building.Object.Find(name)!.Transform.Position;

    /// <returns>False if something holds him up.</returns>
    public bool WalkTo(Vector3 place, double atMost = 40)
    {
        _walker.Goal = place;
        return Until(() => _walker.Goal is null, atMost);
    }

    /// <summary>Lets go of the stick, which would else choose in windows.</summary>
    public void Stop() => _walker.Goal = null;

    /// <summary>Goes to what its next level costs, and stays there.</summary>
    public void Pay(BuildingView building) => WalkTo(Zone(building, building.Level == 0 ? "Build zone" : "Upgrade zone"));

    /// <summary>Goes to where goods are taken, and stands there for as long as he sees them go.</summary>
    public void Bring(Vector3 place)
    {
        WalkTo(place);
        Play(1.5);
        for (var before = long.MaxValue; Goods < before; Play(1))
            before = Goods;
    }

    private long Goods => _project.Get<IGameDataLoadController>().CurrentGameData.GameDataVo.Currencies
        .Where(static good => good.Key != "RegularCoins").Sum(static good => good.Value);

    /// <summary>Right before what he can pick up there.</summary>
    public bool ComeTo(string thing) => WalkTo(Thing(thing) + new Vector3(0, 0, -1.2f));

    public List<T> All<T>() where T : SceneComponent => _loop.Stage.FindAll<T>(withInactive: true);

    /// <param name="within">So near to it.</param>
    public bool CanReach(Vector3 place, float within) => CanReach(place)
        && _loop.Module<WalkableGround>().TryNearest(place, within, WalkableGround.AllAreas, out _);

    public bool CanReach(Vector3 place) => _loop.Module<WalkableGround>().HasPath(Hero.Transform.Position, place);

    /// <summary>Finds a screen or a part of one that is shown.</summary>
    public T? Shown<T>() where T : SceneComponent => _loop.Stage.Find<T>();

    /// <summary>On an island, in its zone. Where the tables say so nobody asks him there.</summary>
    public void StartBattle()
    {
        if (HasBattleBegun)
            return;
        WalkTo(Thing("Battle zone"));
        Until(() => HasBattleBegun || Screen<UiBattleActivateView>() is { } offer && CanPress(offer.ButtonBattleActivateBattle), 5);
        if (!HasBattleBegun)
            Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateBattle, atMost: 0);
    }

    private bool HasBattleBegun => Ask<ICharactersController>().HasBattleBegun;

    /// <summary>With the ballista at which he stands.</summary>
    /// <returns>False if it doesn't reach so far.</returns>
    public bool AimAt(Vector3 place)
    {
        _walker.Marker = Shown<BallistaTargetIndicator>()?.Transform;
        // The button only comes for those who have moved it.
        var isAimed = WalkTo(place + Vector3.UnitX, atMost: 4) && WalkTo(place, atMost: 4);
        (_walker.Marker, _walker.Goal) = (null, null);
        // Now the button comes.
        Play(0.6);
        return isAimed;
    }

    /// <summary>Strikes at whatever is near, and waits until the wounds have healed.</summary>
    public void FightAt(Vector3 place)
    {
        WalkTo(place);
        Play(9);
        // Nobody gets well where he is shot at.
        var health = 0f;
        Until(() =>
        {
            var (before, max) = (health, _walker.Hero?.MaxHealth);
            health = _walker.Hero?.Health.Value ?? 0;
            return health < before || health >= max;
        }, 25);
    }

    /// <summary>Goes from tree to tree.</summary>
    public void Harvest(string currency, long amount, double atMost = 240)
    {
        var end = _loop.Clock.Time + atMost;
        while (HasHero && this[currency] < amount && _loop.Clock.Time < end)
        {
            var place = Hero.Transform.Position;
            var next = _loop.Stage.FindAll<InteractiveObject>()
                .Where(thing => thing.CanCollect && thing.CollectedCurrency?.Id == currency
                    && thing.CheckApplyDamageCondition(Hero, isBaseTarget: false))
                .OrderBy(thing => Vector3.Distance(place, thing.Transform.Position))
                .FirstOrDefault(thing => CanReach(thing.Transform.Position));
            if (next is null)
                return;
            WalkTo(PlaceAtWork.Find(next, place, _loop.Module<MainCamera>().View, _loop.Module<WalkableGround>()));
            Until(() => !next.Exists() || !next.CanCollect, 12);
        }
    }

    /// <summary>Turns the wheel over its list until the button can be pressed.</summary>
    public void ScrollTo(Selectable button)
    {
        var list = button.Object.GetInParents<ScrollView>();
        for (var i = 0; i < 40 && list is not null && !CanPress(button); i++)
        {
            var way = ScriptedInput.PositionOf(button) - ScriptedInput.PositionOf(list);
            _walker.Finger.MoveTo(list).Wheel((list.Axes == Axes.Horizontal ? way.X > 0 : way.Y < 0) ? -1 : 1);
            Play(0.2);
        }
    }

    /// <summary>Comes down on it, whatever may lie over it.</summary>
    public void Tap(Selectable button)
    {
        _walker.Finger.Click(button);
        Until(() => _walker.Finger.IsDone, atMost: 1);
    }

    public bool Until(Func<bool> isDone, double atMost)
    {
        for (var end = _loop.Clock.Time + atMost; !isDone(); Play(0.1))
        {
            // No time passes for whoever has left the game.
            if (_loop.Clock.Time > end || _loop.IsQuitting)
                return false;
        }

        return true;
    }

    private void NoteError(LogRecord record)
    {
        if (record.Level >= LogLevel.Error)
            Errors.Add($"{record.Text} {record.StackTrace}");
    }

    /// <summary>Every level hands its services to components of this kind.</summary>
    private sealed class Services : InjectedSceneComponent
    {
        [field: Inject]
        public Container Level { get; set; } = null!;
    }
}
