/*
 * Checks when tutorial lessons start, resume, end and show their texts, by running a real
 * TutorialSceneController over four small lessons. StartLevel puts the lessons into the scene,
 * binds fakes for the services around the controller and fires the signal that the level is
 * prepared. From then on a test drives the controller through the mission and map subjects, the
 * signal bus, virtual time or Complete on a lesson. The outcome is read from the save record, the
 * two hint counters and the list of started steps, which is filled from analytics signals.
 */
using Game.Battle;
using Game.Entities;
using Game.Guide;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Tests.Guide;

public sealed class TutorialTests : IDisposable
{
    private readonly GameLoop _loop = new();
    private readonly GameDataVo _record = new();
    private readonly Subject<Mission> _missionShown = new();
    private readonly Subject<Mission> _missionDone = new();
    private readonly List<string> _startedSteps = [];
    private readonly Subject<UiPresenter> _mapShown = new();
    private readonly Subject<UiPresenter> _mapHidden = new();
    private readonly Lesson _walk = new("walk") { Caption = "Walk" };
    /// <summary>
    /// This and _sell are built in the constructor because they refer to _walk, and a field
    /// initializer cannot read another instance field.
    /// </summary>
    private readonly Lesson _chop;
    private readonly Lesson _sell;
    private readonly Lesson _sail = new("sail") { MissionNumber = 16 };
    /// <summary>
    /// The fake missions controller reads this field at the time of the call, so it must be set
    /// before a mission is announced. It is null until StartMission runs.
    /// </summary>
    private Mission? _mission;
    private int _shownHints;
    private int _hiddenHints;
    /// <summary>
    /// Set by StartLevel, so a test can fire signals only after that call.
    /// </summary>
    private SignalBus _signals = null!;

    public TutorialTests()
    {
        _chop = new Lesson("chop") { RequiredSteps = [_walk], AutocompleteTime = 9 };
        _sell = new Lesson("sell") { RequiredSteps = [_walk] };
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Each_lesson_waits_for_those_that_it_needs()
    {
        StartLevel();
        Assert.Equal(["walk"], _startedSteps);

        _walk.Complete();
        // One completed lesson releases both that require it. The sail lesson requires no other,
        // yet it is missing here because its mission has not been shown.
        Assert.Equal(["walk", "chop", "sell"], _startedSteps);
        Assert.Equal(["walk"], _record.LevelVo.TutorialStepsCompleted);
        // The record has room for one active step, so with chop and sell both running it holds the
        // one that started last.
        Assert.Equal("sell", _record.LevelVo.TutorialStepActive);
    }

    [Fact]
    public void A_restarted_tutorial_continues_where_it_was_even_if_the_last_step_was_done()
    {
        // The saved active step is also in the completed list, as if the game had stopped between
        // two lessons. Resuming must go by the completed list: walk and chop are done, which
        // leaves sell as the one to start.
        _record.LevelVo.TutorialStepActive = "walk";
        _record.LevelVo.TutorialStepsCompleted = ["walk", "chop"];
        StartLevel();

        Assert.Equal(["sell"], _startedSteps);
    }

    [Fact]
    public void A_victory_ends_all_other_lessons_and_none_begins()
    {
        StartLevel();
        // The signal names _sell, yet it completes _walk too. Although that meets the requirement
        // of chop and sell, neither of them may start.
        _signals.Fire(new SignalCompleteTutorialSteps(_sell));

        Assert.True(_walk.IsComplete);
        Assert.Equal(["walk"], _startedSteps);
    }

    [Fact]
    public void A_tutorial_step_for_a_mission_starts_and_ends_with_it()
    {
        StartLevel();
        StartMission(15);
        Assert.DoesNotContain("sail", _startedSteps);

        StartMission(16);
        Assert.Contains("sail", _startedSteps);

        // The lesson was never completed by hand; the end of its mission is what completes it.
        _missionDone.OnNext(_mission!);
        Assert.True(_sail.IsComplete);
    }

    /// <summary>
    /// The cases are a skipped tutorial, a disabled one and a normal one. The first two leave no
    /// active step, but code that waits for the report would hang if it came only with lessons.
    /// </summary>
    [Theory]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    [InlineData(false, true, true)]
    public void The_start_of_the_tutorial_is_reported_even_if_there_are_no_lessons(bool isSkipped, bool isEnabled,
        bool hasLessons)
    {
        var notifications = 0;
        // The subscription is passed in as a callback because StartLevel fires the starting signal
        // before it returns, and a later subscriber would miss the report.
        var tutorial = StartLevel(isSkipped, isEnabled,
            tutorial => tutorial.OnInitComplete.Subscribe(_ => notifications++));

        Assert.Equal(1, notifications);
        Assert.Equal(hasLessons, tutorial.HasActiveStep());
    }

    [Fact]
    public void Tutorial_texts_stay_until_the_step_is_done_but_are_hidden_over_the_sea_map()
    {
        StartLevel();
        // The walk lesson has no AutocompleteTime, so a minute passes without ending it. The count
        // of 1 also proves that the hint is requested once and not again in later frames.
        _loop.RunVirtual(60);
        Assert.Equal(1, _shownHints);
        Assert.Equal(0, _hiddenHints);

        _mapShown.OnNext(null!);
        Assert.Equal(1, _shownHints);
        Assert.Equal(1, _hiddenHints);

        _mapHidden.OnNext(null!);
        Assert.Equal(2, _shownHints);
        Assert.Equal(1, _hiddenHints);

        // This hides the hint for the second time. Chop and sell start now, but they have no
        // Caption, so the number of shown hints stays at 2.
        _walk.Complete();
        Assert.Equal(2, _shownHints);
        Assert.Equal(2, _hiddenHints);
    }

    [Fact]
    public void A_lesson_does_not_end_before_the_player_can_read_it()
    {
        // An object with a FocusScope stands for an open window. It is on the stage before the
        // chop lesson starts, so the countdown is held back from the beginning.
        var window = new SceneObject("Window") { Components = { new FocusScope() } };
        _loop.Stage.Add(window);
        StartLevel();
        _walk.Complete();

        // The lesson ends by itself after nine seconds, which only begin when the window is closed.
        _loop.RunVirtual(20);
        window.Destroy();
        // Eight seconds after closing are fewer than nine, although 28 have passed since the
        // lesson began. Two more make ten, which is enough.
        _loop.RunVirtual(8);
        Assert.False(_chop.IsComplete);

        _loop.RunVirtual(2);
        Assert.True(_chop.IsComplete);
    }

    private void StartMission(int number)
    {
        // The field comes first: whoever reacts to the subject may ask the controller for
        // CurrentMission and must get the same mission.
        _mission = new Task { MissionData = new() { Number = number } };
        _missionShown.OnNext(_mission);
    }

    private TutorialSceneController StartLevel(bool isSkipped = false, bool isEnabled = true,
        Action<TutorialSceneController>? subscribe = null)
    {
        var tutorial = new TutorialSceneController { SkipIfOldPlayer = isSkipped };
        var root = new SceneObject("Lessons") { Components = { tutorial } };
        // Each lesson gets its own object, whose guid equals the step name. Chop comes before
        // sell, and the tests expect them to start in that order.
        foreach (var lesson in new[] { _walk, _chop, _sell, _sail })
            root.Children.Add(new SceneObject(lesson.StepName) { Components = { new MapGuid(lesson.StepName), lesson } });
        _loop.Stage.Add(root);

        // Services that are not bound below come from the fallback as plain fakes.
        var level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        level.Bind(new GameData(_loop.Module<Assets>()) { tutorialEnable = isEnabled, missionsEnable = true });
        // Observable.Return hands over the loaded record as soon as somebody subscribes, so
        // loading needs no separate step.
        level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record),
            (nameof(IGameDataController.OnSetLoadedData), Observable.Return(new LoadedData(_record, IsDefaultData: false)))));
        // CurrentMission is given as a delegate because _mission changes after this binding; a
        // plain value would stay null.
        level.Bind(Fake.For<IMissionsController>((nameof(IMissionsController.CurrentMission), () => _mission),
            (nameof(IMissionsController.OnShowMissionInfo), _missionShown),
            (nameof(IMissionsController.OnCurrentMissionComplete), _missionDone)));
        level.Bind(Fake.For<IUiBattleActivateMapViewPresenter>((nameof(IUiPresenter.OnShow), _mapShown),
            (nameof(IUiPresenter.OnHide), _mapHidden)));
        level.Bind(Fake.For<ILocalizationProvider>((nameof(ILocalizationProvider.Get), "Walk")));
        level.Bind(Fake.For<IUiHintsViewPresenter>((nameof(IUiHintsViewPresenter.HintKey), "Walk"),
            (nameof(IUiHintsViewPresenter.ShowSimpleHint), (string _) => ShowHint()),
            (nameof(IUiHintsViewPresenter.HideSimpleHint), (Action? _) => _hiddenHints++)));

        _signals = level.Signals;
        // Must be in place before the level signal below, or the first started step would not be
        // recorded.
        _signals.Subscribe<SignalAnalyticsCustomSend>(signal => _startedSteps.Add((string)signal.EventData["step_name"]));
        level.Inject(tutorial);
        subscribe?.Invoke(tutorial);
        _signals.Fire<SignalLevelPrepareComplete>();
        return tutorial;
    }

    private UiView? ShowHint()
    {
        _shownHints++;
        return null;
    }

    private sealed class Lesson : TutorialStep
    {
        /// <summary>
        /// Lets the constructor be called without an object initializer for the required members of
        /// the base class.
        /// </summary>
        [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
        public Lesson(string name) => StepName = name;

        /// <summary>
        /// Does nothing, so a lesson ends just through what the test does or what the controller
        /// and base class decide.
        /// </summary>
        protected override void ActivateStep()
        {
        }
    }

    /// <summary>
    /// Inside the test class, this name hides the Task of System.Threading.Tasks.
    /// </summary>
    private sealed class Task : Mission;
}
