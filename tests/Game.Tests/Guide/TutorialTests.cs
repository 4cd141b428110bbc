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
    private readonly List<string> _begun = [];
    private readonly Subject<UiPresenter> _mapShown = new();
    private readonly Subject<UiPresenter> _mapHidden = new();
    private readonly Lesson _walk = new("walk") { Caption = "Walk" };
    private readonly Lesson _fell;
    private readonly Lesson _sell;
    private readonly Lesson _sail = new("sail") { MissionNumber = 16 };
    private Mission? _mission;
    private int _said, _hidden;
    private SignalBus _signals = null!;

    public TutorialTests()
    {
        _fell = new Lesson("fell") { RequiredSteps = [_walk], AutocompleteTime = 9 };
        _sell = new Lesson("sell") { RequiredSteps = [_walk] };
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Each_lesson_waits_for_those_that_it_needs()
    {
        Begin();
        Assert.Equal(["walk"], _begun);

        _walk.Complete();
        Assert.Equal(["walk", "fell", "sell"], _begun);
        Assert.Equal(["walk"], _record.LevelVo.TutorialStepsCompleted);
        Assert.Equal("sell", _record.LevelVo.TutorialStepActive);
    }

    [Fact]
    public void A_restarted_tutorial_continues_where_it_was_even_if_the_last_step_was_done()
    {
        _record.LevelVo.TutorialStepActive = "walk";
        _record.LevelVo.TutorialStepsCompleted = ["walk", "fell"];
        Begin();

        Assert.Equal(["sell"], _begun);
    }

    [Fact]
    public void A_victory_ends_all_other_lessons_and_none_begins()
    {
        Begin();
        _signals.Fire(new SignalCompleteTutorialSteps(_sell));
        Assert.True(_walk.IsComplete);
        Assert.Equal(["walk"], _begun);
    }

    [Fact]
    public void A_tutorial_step_for_a_mission_starts_and_ends_with_it()
    {
        Begin();
        Show(15);
        Assert.DoesNotContain("sail", _begun);

        Show(16);
        Assert.Contains("sail", _begun);

        _missionDone.OnNext(_mission!);
        Assert.True(_sail.IsComplete);
    }

    [Theory]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    [InlineData(false, true, true)]
    public void Others_hear_that_the_lessons_have_begun_also_if_there_are_none(bool skips, bool isOn, bool hasLessons)
    {
        var heard = 0;
        var book = Begin(skips, isOn, book => book.OnInitComplete.Subscribe(_ => heard++));
        Assert.Equal(1, heard);
        Assert.Equal(hasLessons, book.HasActiveStep());
    }

    [Fact]
    public void Tutorial_texts_stay_until_the_step_is_done_but_are_hidden_over_the_sea_map()
    {
        Begin();
        _loop.RunVirtual(60);
        Assert.Equal(1, _said);
        Assert.Equal(0, _hidden);

        _mapShown.OnNext(null!);
        Assert.Equal(1, _said);
        Assert.Equal(1, _hidden);

        _mapHidden.OnNext(null!);
        Assert.Equal(2, _said);
        Assert.Equal(1, _hidden);

        _walk.Complete();
        Assert.Equal(2, _said);
        Assert.Equal(2, _hidden);
    }

    [Fact]
    public void A_lesson_does_not_end_before_the_player_can_read_it()
    {
        var window = new SceneObject("Window") { Components = { new FocusScope() } };
        _loop.Stage.Add(window);
        Begin();
        _walk.Complete();
        _loop.RunVirtual(20);
        window.Destroy();
        _loop.RunVirtual(8);
        Assert.False(_fell.IsComplete);

        _loop.RunVirtual(2);
        Assert.True(_fell.IsComplete);
    }

    private void Show(int number)
    {
        _mission = new Task { MissionData = new() { Number = number } };
        _missionShown.OnNext(_mission);
    }

    private TutorialSceneController Begin(bool skips = false, bool isOn = true, Action<TutorialSceneController>? listen = null)
    {
        var book = new TutorialSceneController { SkipIfOldPlayer = skips };
        var root = new SceneObject("Lessons") { Components = { book } };
        foreach (var lesson in new[] { _walk, _fell, _sell, _sail })
            root.Children.Add(new SceneObject(lesson.StepName) { Components = { new MapGuid(lesson.StepName), lesson } });
        _loop.Stage.Add(root);
        var level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        level.Bind(new GameData(_loop.Module<Assets>()) { tutorialEnable = isOn, missionsEnable = true });
        level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record),
            (nameof(IGameDataController.OnSetLoadedData), Observable.Return(new LoadedData(_record, IsDefaultData: false)))));
        level.Bind(Fake.For<IMissionsController>((nameof(IMissionsController.CurrentMission), () => _mission),
            (nameof(IMissionsController.OnShowMissionInfo), _missionShown),
            (nameof(IMissionsController.OnCurrentMissionComplete), _missionDone)));
        level.Bind(Fake.For<IUiBattleActivateMapViewPresenter>((nameof(IUiPresenter.OnShow), _mapShown),
            (nameof(IUiPresenter.OnHide), _mapHidden)));
        level.Bind(Fake.For<ILocalizationProvider>((nameof(ILocalizationProvider.Get), "Walk")));
        level.Bind(Fake.For<IUiHintsViewPresenter>((nameof(IUiHintsViewPresenter.Advice), "Walk"),
            (nameof(IUiHintsViewPresenter.ShowSimpleHint), new Func<string, UiView?>(Say)),
            (nameof(IUiHintsViewPresenter.HideSimpleHint), (Action? _) => _hidden++)));
        _signals = level.Signals;
        _signals.Subscribe<SignalAnalyticsCustomSend>(signal => _begun.Add((string)signal.EventData["step_name"]));
        level.Inject(book);
        listen?.Invoke(book);
        _signals.Fire<SignalLevelPrepareComplete>();
        return book;
    }

    private UiView? Say(string caption)
    {
        _said++;
        return null;
    }

    private sealed class Lesson : TutorialStep
    {
        [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
        public Lesson(string name) => StepName = name;

        protected override void ActivateStep()
        {
        }
    }

    private sealed class Task : Mission;
}
