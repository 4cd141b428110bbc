/*
 * Checks how an animator picks states from parameters and triggers, blends their poses, raises
 * events and treats layers, mirroring and units out of view. Most tests share one unit whose arm
 * gets a different height from each clip, so the height shows which pose is applied and how far a
 * blend has come. The constructor lets the unit stand idle for half a second before a test gives
 * its orders. Tests then run virtual time and read the state of the body layer, the arm or the
 * recorded events.
 */
namespace Engine.Tests.Animation;

public sealed class StateAnimatorTests : IDisposable
{
    private static readonly Clip Idle = CreateArmClip("Idle", seconds: 1, armHeight: 0, loops: true);
    private static readonly Clip Walk = CreateArmClip("Walk Fast", seconds: 0.5f, armHeight: 1, loops: true);
    private static readonly Clip Fall = CreateArmClip("Fall", seconds: 0.5f, armHeight: 3);

    /// <summary>
    /// One event lies in the middle and one exactly at the end, where a clip that doesn't loop
    /// could easily lose it.
    /// </summary>
    private static readonly Clip Strike = new("Strike", 1)
    {
        ["Arm"] = { Move = { { 0, 2 } } },
        Events = { { 0.5f, "AttackEvent", "axe" }, { 1, "Swung" } },
    };

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    /// <summary>Frame, name and text of each event of the unit's animations.</summary>
    private readonly List<string> _events = [];

    /// <summary>
    /// The attack has no trigger listed and is started by its own name, while idle also listens to
    /// "attackStop". The mood layer starts with weight 0, so its height of 5 doesn't show until a
    /// test raises the weight.
    /// </summary>
    private readonly StateAnimator _animator = new()
    {
        new AnimatorLayer("Body")
        {
            new("idle", Idle) { Triggers = ["attackStop"] },
            new("walk", Walk) { While = Condition.Above("Speed", 0.1f), SpeedBy = "Speed" },
            new("attack", Strike) { SpeedBy = "AttackSpeed" },
            new("death", Fall) { While = "IsDead" },
        },
        new AnimatorLayer("Mood", weight: 0) { new("proud", CreateArmClip("Proud", seconds: 1, armHeight: 5)) },
    };

    /// <summary>
    /// Built away from zero, so a pose that replaced the position instead of adding to it would be
    /// noticed.
    /// </summary>
    private readonly SceneObject _arm = new("Arm") { Transform = { LocalPosition = Vector3.UnitX } };

    public StateAnimatorTests()
    {
        // Trimming removes the space that an event without text would leave, as in "31 Swung".
        _animator.EventReached += reached => _events.Add($"{_loop.Clock.Frame} {reached.Name} {reached.Text}".Trim());
        // The arm is a grandchild of the unit, though the clips name only "Arm", so parts have to
        // be found at any depth here.
        _loop.Stage.Add(new SceneObject("unit")
        {
            Components = { _animator },
            Children = { new SceneObject("Torso") { Children = { _arm } } },
        });
        _loop.RunVirtual(0.5);
    }

    private float ArmHeight => MathF.Round(_arm.Transform.LocalPosition.Y, 2);

    private string? BodyState => _animator.Layer("Body")!.Current?.Name;

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Each row holds a label, the order, the state after 0.2 seconds and the state after 1.4
    /// seconds. AttackSpeed isn't set in these rows, yet the blow has to end, so an unset speed
    /// must not hold a clip still.
    /// </summary>
    public static TheoryData<string, Action<StateAnimator>, string, string> Orders => new()
    {
        { "walking", unit => unit.SetFloat("Speed", 1), "walk", "walk" },
        { "a blow, then rest", unit => unit.SetTrigger("attack"), "attack", "idle" },
        {
            "a blow on the way", unit =>
            {
                unit.SetFloat("Speed", 1);
                unit.SetTrigger("attack");
            }, "attack", "walk"
        },
        {
            "the dead don't strike", unit =>
            {
                unit.SetBool("IsDead", true);
                unit.SetTrigger("attack");
            }, "death", "death"
        },
        { "nobody listens", unit => unit.SetTrigger("sing"), "idle", "idle" },
    };

    /// <summary>
    /// The orders are delegates, which xUnit can't serialize while it discovers tests, so the rows
    /// are read only when the test runs. The strike lasts 1 second: it is still going at the first
    /// check and over at the second.
    /// </summary>
    [Theory]
    [MemberData(nameof(Orders), DisableDiscoveryEnumeration = true)]
    public void States_follow_what_the_game_says(string _, Action<StateAnimator> order, string firstState,
        string laterState)
    {
        order(_animator);
        _loop.RunVirtual(0.2);
        Assert.Equal(firstState, BodyState);

        _loop.RunVirtual(1.2);
        Assert.Equal(laterState, BodyState);
    }

    [Fact]
    public void A_state_is_blended_in_and_a_stopped_one_gives_way_at_once()
    {
        _animator.SetBool("IsDead", true);
        _loop.RunVirtual(0.1);
        // The blend from 0 to 3 is under way after 0.1 seconds. After 0.2, it has to be complete.
        Assert.InRange(ArmHeight, 0.5f, 2.9f);

        _loop.RunVirtual(0.1);
        Assert.Equal(3, ArmHeight);

        _animator.SetBool("IsDead", false);
        // The condition ends and the trigger comes before the same frame, and the attack has to
        // win over a return to idle.
        _animator.SetTrigger("attack");
        _loop.RunVirtual(0.2);
        Assert.Equal("attack", BodyState);

        // The strike has run for only 0.2 of its 1 second, so it is the trigger that ends it.
        _animator.SetTrigger("attackStop");
        _loop.RunVirtual(0.2);
        Assert.Equal("idle", BodyState);
        Assert.Equal(0, ArmHeight);
        Assert.Equal(Vector3.UnitX, _arm.Transform.LocalPosition);
    }

    [Fact]
    public void Events_come_at_their_time_whatever_the_speed_and_out_of_sight_too()
    {
        _animator.SetFloat("AttackSpeed", 2);
        MoveOutOfView();
        _animator.SetTrigger("attack");
        _loop.RunVirtual(1);

        // At speed 2, the events come 0.25 and 0.5 seconds after the start. At 30 frames per
        // second, these are 7.5 and 15 frames, so they fall 8 and 15 frames after frame 16, the
        // first one after the constructor's 15.
        Assert.Equal(["24 AttackEvent axe", "31 Swung"], _events);
        Assert.Equal(0, ArmHeight);
    }

    [Fact]
    public void A_loop_keeps_its_pace_however_long_it_has_run()
    {
        var wheel = new Clip("Wheel", 1, loops: true) { Events = { { 0.5f, "Half round" } } };
        var mill = new StateAnimator { new AnimatorLayer("Wheel") { new("turn", wheel) } };
        _loop.Stage.Add(new SceneObject("mill") { Components = { mill } });

        // At this speed, the clip runs for three years within a second.
        mill.Speed = 1e8f;
        // Near 1e8 seconds, neighbouring float values are 8 seconds apart. An animator that added
        // up its time as a float could no longer advance by a single frame.
        _loop.RunVirtual(1);
        mill.Speed = 1;

        // Counting starts only now, so the events of the fast second are left out. At normal
        // speed, ten seconds pass the half-way mark ten times.
        var turns = 0;
        mill.EventReached += _ => turns++;
        _loop.RunVirtual(10);
        Assert.Equal(10, turns);
    }

    [Fact]
    public void An_animator_that_is_disabled_off_screen_takes_the_pose_that_it_has_reached()
    {
        MoveOutOfView();
        _animator.SetBool("IsDead", true);
        _loop.RunVirtual(2);
        // The death clip is long over, but out of view the pose isn't written to the arm.
        // Disabling has to catch up on that, as no later frame would do it.
        Assert.Equal(0, ArmHeight);

        _animator.Enabled = false;
        Assert.Equal(3, ArmHeight);
    }

    [Fact]
    public void A_layer_covers_the_body_by_its_weight()
    {
        _animator.Layer("Mood")!.Weight = 0.5f;
        _loop.RunVirtual(0.1);
        // Halfway between the idle height 0 and the proud height 5.
        Assert.Equal(2.5f, ArmHeight);
    }

    [Fact]
    public void A_mirrored_animator_moves_the_left_side_as_the_clip_moves_the_right_one()
    {
        var point = new Clip("Point", 1)
        {
            ["HandRight"] = { Move = { { 0, 1, 2, 3 } }, Turn = { { 0, 10, 20, 30 } } },
            ["HandLeft"] = { Move = { { 0, 0 } }, Turn = { { 0, 0 } } },
        };
        // Each hand should take the other one's track with x negated. The tracks differ, so a
        // mirror that forgot to swap the hands would be noticed.
        var left = new SceneObject("HandLeft");
        var right = new SceneObject("HandRight");
        var animator = new StateAnimator { new AnimatorLayer("Hands") { new("point", point) } };
        animator.MirrorFraction = 1;
        _loop.Stage.Add(new SceneObject("left-handed") { Components = { animator }, Children = { left, right } });

        _loop.RunVirtual(0.2);
        Assert.Equal(new Vector3(-1, 2, 3), left.Transform.LocalPosition);
        Assert.Equal(Vector3.Zero, right.Transform.LocalPosition);

        // A mirrored rotation is easier to compare by a direction than by its angles: the clip's
        // up vector with x negated has to be the left hand's up vector.
        var mirroredUp = Vector3.Transform(Vector3.UnitY, Rotations.Euler(10, 20, 30)) * new Vector3(-1, 1, 1);
        Assert.InRange(Vector3.Distance(mirroredUp, left.Transform.Up), 0, 0.001f);
    }

    [Fact]
    public void Lengths_are_found_by_a_part_of_the_name_and_parameters_by_who_listens()
    {
        Log.ToConsole = false;

        // The search goes by the clip's name and ignores case: "walk" finds "Walk Fast", and
        // "strike" finds the clip of the attack state. Without a match, the length is 0.
        Assert.Equal(0.5f, _animator.GetAnimationDuration("walk"));
        Assert.Equal(1f, _animator.GetAnimationDuration("strike"));
        Assert.Equal(0f, _animator.GetAnimationDuration("dance"));
        Assert.All<string>(["Speed", "IsDead", "attack", "attackStop"], name => Assert.True(_animator.HasParameter(name)));
        Assert.False(_animator.HasParameter("sing"));
    }

    private static Clip CreateArmClip(string name, float seconds, float armHeight, bool loops = false) =>
        new(name, seconds, loops) { ["Arm"] = { Move = { { 0, armHeight } } } };

    /// <summary>
    /// The radius is small compared to the distance of 100, so no part of the unit's surroundings
    /// reaches back into view.
    /// </summary>
    private void MoveOutOfView()
    {
        _animator.ViewRadius = 3;
        _animator.Transform.Position = new Vector3(0, 0, -100);
    }
}
