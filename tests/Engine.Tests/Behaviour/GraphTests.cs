/*
 * Checks how a BehaviourRunner carries out a graph of states, transitions and tasks, and how its
 * blackboard stores variables. Start and Add build a unit and put the test's diary on its
 * blackboard, where Note tasks write when they begin, update and stop. Tests then run single
 * frames, change variables between them and compare the diary, which shows the exact order of work
 * within a frame. The remaining tests cover events, logged errors and what happens when a unit is
 * stopped, paused or destroyed.
 */
using static Engine.Behaviour.Tasks;

namespace Engine.Tests.Behaviour;

public sealed class GraphTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    /// <summary>
    /// Runners hold this very list on their blackboards, so it may be cleared but not replaced.
    /// </summary>
    private readonly List<string> _diary = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_guard_chases_an_intruder_and_returns_when_the_intruder_is_gone()
    {
        var unit = Start(new BehaviourGraph()
            .DeclareNone("Target")
            .Always(new Note("breathe"))
            .State("Guard", new Note("watch"))
                .To("Chase", IsSet("Target"))
            .State("Chase", new Note("run"), new Note("shout"))
                .To("Guard", !IsSet("Target")));
        // Tasks that run in any state come before those of the current state.
        ExpectInNextFrame("breathe begins", "breathe", "watch begins", "watch");

        var intruder = _loop.Stage.Add(new SceneObject("intruder"));
        unit.Blackboard.Set("Target", intruder);
        // Transitions are checked before the state updates: "watch" stops without another update,
        // and the new tasks begin and update in the same frame. Both tasks begin before either one
        // updates.
        ExpectInNextFrame("breathe", "watch stops", "run begins", "shout begins", "run", "shout");

        // Nobody clears the variable. A destroyed object has to count as not set.
        intruder.Destroy();
        ExpectInNextFrame("breathe", "run stops", "shout stops", "watch begins", "watch");
    }

    [Fact]
    public void Of_two_possible_transitions_the_first_is_taken_and_only_one_per_frame()
    {
        var unit = Start(new BehaviourGraph()
            .Declare("Health", 1f)
            .FromAny("Dead", Is<float>("Health", health => health <= 0))
            .State("A")
                .To("B", Is<float>("Health", health => health > 5))
                .To("C", Is<float>("Health", health => health > 3))
                .To("D")
            .State("B").State("C").To("D").State("D").State("Dead"));
        var states = new List<string?>();
        // The first frame only enters A. In the second, 4 isn't above 5 but is above 3, so C is
        // taken before the unconditional D. The third frame leads from C to D, and at health 0 the
        // transition from any state wins.
        foreach (var health in (float[])[4, 4, 4, 0, 0])
        {
            unit.Blackboard.Set("Health", health);
            _loop.RunFrame(0.1);
            states.Add(unit.StateName);
        }

        Assert.Equal(["A", "C", "D", "Dead", "Dead"], states);
    }

    [Fact]
    public void Steps_follow_each_other_with_their_companions_and_lead_on_by_how_they_end()
    {
        var unit = Start(new BehaviourGraph()
            .Declare("IsOpen", false)
            .State("Shop", Sequence(
                    new Note("walk", updates: 2),
                    new Note("buy", updates: 2).With(new Note("look")),
                    Until(IsTrue("IsOpen")),
                    new Note("fail", updates: 1, isSuccess: false),
                    new Note("never")))
                .OnSuccess("Happy")
                .OnFailure("Sad")
            .State("Happy").State("Sad"));
        ExpectInNextFrame("walk begins", "walk");
        // The next step begins and updates in the frame in which the one before it ends.
        ExpectInNextFrame("walk", "walk stops", "buy begins", "look begins", "buy", "look");
        // "look" would never end by itself. It gets its update for this frame and is then stopped
        // along with the step it accompanies.
        ExpectInNextFrame("buy", "buy stops", "look", "look stops");

        unit.Blackboard.Set("IsOpen", true);
        // The failure ends the sequence, so "never" doesn't begin, and the state leads on by
        // OnFailure.
        ExpectInNextFrame("fail begins", "fail", "fail stops");
        ExpectInNextFrame();
        Assert.Equal("Sad", unit.StateName);
    }

    [Fact]
    public void An_endless_strike_keeps_its_rhythm()
    {
        var strikes = 0;
        Start(new BehaviourGraph()
            .Declare("Interval", 0.5f)
            .State("Strike", Repeat(Do<Transform>(_ => strikes++), Wait(Var("Interval")))));
        // Strikes at about 0, 0.5, 1, 1.5, 2, 2.5 and 3 seconds make seven. The extra hundredth
        // lets the last one in, and waits that lost some time in each round would drift and miss
        // it.
        _loop.RunVirtual(3.01);
        Assert.Equal(7, strikes);
    }

    [Fact]
    public void Tasks_see_what_was_written_after_the_start()
    {
        // The leader is written after Start but before the first frame. If tasks were initialized
        // within Start, "Seen" would stay without the name.
        var unit = Add(new BehaviourGraph().State("Only", new Remember()));
        unit.Start();
        unit.Blackboard.Set("Leader", "hero");
        _loop.RunFrame(0.1);
        Assert.Equal("hero", unit.Blackboard.Get<string>("Seen"));
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("destroy")]
    [InlineData("destroy now")]
    [InlineData("pause")]
    public void The_unit_may_end_in_its_own_update(string how)
    {
        // The task below refers to the unit before Start has returned it. This works because tasks
        // first run in a frame, when the variable is set.
        BehaviourRunner unit = null!;
        unit = Start(new BehaviourGraph()
            .State("Last", new Note("die").With(Do<SceneObject>(self =>
            {
                _diary.Add(how);
                switch (how)
                {
                    case "stop": unit.Stop(); break;
                    case "destroy": self.Destroy(); break;
                    case "destroy now": self.DestroyNow(); break;
                    default: unit.Pause(); break;
                }
            })), new Note("never updated")));

        // The second frame shows that nothing follows once the unit has ended.
        _loop.RunFrame(0.1);
        _loop.RunFrame(0.1);

        // The companion acts as soon as it begins, so "die" never gets an update and the second
        // task doesn't even begin. A pause keeps the task alive, so only there "die stops" is
        // missing.
        Assert.Equal(how == "pause" ? ["die begins", how] : ["die begins", how, "die stops"], _diary);
        Assert.False(unit.IsActing);
    }

    [Fact]
    public void A_stopped_graph_starts_again_and_a_paused_one_continues()
    {
        var unit = Start(new BehaviourGraph()
            .Declare("Count", 0)
            .State("First").To("Second")
            .State("Second", new Note("work")));

        // Two frames of 0.1 seconds: one enters First, the other moves on to Second and begins the
        // work. The two frames after the pause must add nothing.
        _loop.RunVirtual(0.2, 10);
        unit.Pause();
        _loop.RunVirtual(0.2, 10);
        Assert.Equal(["work begins", "work"], _diary);

        unit.Start();
        _loop.RunFrame(0.1);
        Assert.Equal("work", _diary[^1]);

        unit.Blackboard.Set("Count", 3);
        // Tasks are stopped within this call, without waiting for a frame.
        unit.Stop();
        Assert.Equal("work stops", _diary[^1]);

        unit.Start();
        _loop.RunFrame(0.1);
        // A stop forgets the state but not the variables: the count stays 3 instead of going back
        // to the declared 0.
        Assert.Equal("First", unit.StateName);
        Assert.Equal(3, unit.Blackboard.Get<int>("Count"));
    }

    [Fact]
    public void What_happens_to_a_unit_reaches_its_graph_at_once_while_it_acts()
    {
        var unit = Add(new BehaviourGraph()
            .Declare("Health", 10f)
            .On<float>("Hit", (self, damage) =>
                self.Blackboard.Set("Health", self.Blackboard.Get<float>("Health") - damage)));

        // The unit doesn't act yet, so this hit is lost. The other two count without any frame in
        // between: 10 - 2 - 3 = 5.
        unit.Raise("Hit", 1f);
        unit.Start();
        unit.Raise("Hit", 2f);
        unit.Raise("Hit", 3f);

        Assert.Equal(5, unit.Blackboard.Get<float>("Health"));
    }

    [Fact]
    public void A_variable_that_was_never_declared_or_set_is_named_at_the_start()
    {
        using var log = new LogRecorder();

        // "Target" is declared without a value and must not be reported. "Tagret" is unknown on
        // purpose and has to be the only name logged.
        Start(new BehaviourGraph().DeclareNone("Target").State("Wait").To("Wait", IsSet("Target"), IsSet("Tagret")));
        _loop.RunFrame(0.1);

        Assert.Contains("'Tagret'", Assert.Single(log.Texts));
    }

    [Fact]
    public void A_task_that_throws_is_logged_and_the_others_go_on()
    {
        using var log = new LogRecorder();
        // The broken task comes first, so an exception that escaped would keep the second one from
        // running.
        Start(new BehaviourGraph()
            .Always(Do<BehaviourRunner>(_ => throw new InvalidOperationException("broken")), new Note("fine")));
        _loop.RunFrame(0.1);

        Assert.Single(log.Records, static record => record.Level == LogLevel.Exception);
        Assert.Equal(["fine begins", "fine"], _diary);
    }

    [Fact]
    public void The_blackboard_turns_components_into_their_transforms_and_destroyed_ones_into_null()
    {
        Log.ToConsole = false;
        var unit = Add(new BehaviourGraph());
        var board = unit.Blackboard;
        // One stored component can be read as its transform, its object or itself, depending on
        // the type asked for.
        board.Set("Leader", unit);
        Assert.Same(unit.Transform, board.Get<Transform>("Leader"));
        Assert.Same(unit.Object, board.Get<SceneObject>("Leader"));
        Assert.Same(unit, board.Get<BehaviourRunner>("Leader"));

        unit.Object.Destroy();
        Assert.Null(board.Get<Transform>("Leader"));
        Assert.Null(board.Get<BehaviourRunner>("Leader"));

        using var log = new LogRecorder();
        // Asking whether a variable exists logs nothing. Reading it gives the type's default and a
        // message, but only the first time.
        Assert.False(board.Has("Forgotten"));
        Assert.Equal(Vector3.Zero, board.Get<Vector3>("Forgotten"));
        Assert.Equal(Vector3.Zero, board.Get<Vector3>("Forgotten"));

        Assert.Contains("'Forgotten' was never written", Assert.Single(log.Texts));
    }

    /// <summary>
    /// The constructor of the runner checks the targets, so a wrong name fails before any unit
    /// starts.
    /// </summary>
    [Fact]
    public void A_transition_to_a_missing_state_is_found_when_the_graph_is_built() =>
        Assert.Throws<ArgumentException>(() => new BehaviourRunner(new BehaviourGraph().State("A").To("Nowhere")));

    /// <summary>Runs one frame and compares what the tasks have noted in it.</summary>
    private void ExpectInNextFrame(params string[] entries)
    {
        // Entries from earlier frames, or from a Stop in between, are dropped, so only this frame
        // is compared.
        _diary.Clear();
        _loop.RunFrame(0.1);
        Assert.Equal(entries, _diary);
    }

    private BehaviourRunner Start(BehaviourGraph graph)
    {
        var unit = Add(graph);
        unit.Start();
        return unit;
    }

    private BehaviourRunner Add(BehaviourGraph graph)
    {
        var runner = new BehaviourRunner(graph);
        // Has to be there before the first frame, as Note writes to the diary without a null
        // check.
        runner.Blackboard.Set("Diary", _diary);
        _loop.Stage.Add(new SceneObject("unit") { Components = { runner } });
        return runner;
    }

    /// <summary>
    /// Writes down its own life and ends after a number of updates. With the default number, it
    /// practically runs until something stops it.
    /// </summary>
    private sealed class Note(string what, int updates = int.MaxValue, bool isSuccess = true) : ActionTask
    {
        private int _remainingUpdates;

        public Parameter<List<string>> Diary { get; } = Bound<List<string>>();

        protected override void OnExecute()
        {
            // Set here and not in the constructor, so a task that is executed again gets its full
            // number of updates.
            _remainingUpdates = updates;
            Diary.Value!.Add($"{what} begins");
        }

        protected override void OnUpdate()
        {
            Diary.Value!.Add(what);
            _remainingUpdates--;
            // The update is noted before the end, so the diary shows the name once more and then
            // "stops".
            if (_remainingUpdates == 0)
                End(isSuccess);
        }

        /// <summary>
        /// Called both when the task ends by itself and when its state or unit stops it.
        /// </summary>
        protected override void OnStop() => Diary.Value!.Add($"{what} stops");
    }

    private sealed class Remember : ActionTask
    {
        /// <summary>
        /// Bound to the blackboard variable with the property's name, like Diary in Note.
        /// </summary>
        public Parameter<string> Leader { get; init; } = Bound<string>();

        protected override void OnInit() => Blackboard.Set("Seen", Leader.Value);
    }
}
