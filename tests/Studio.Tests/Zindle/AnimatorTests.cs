/*
 * Plays clips on a ZindleAnimator and checks the position they produce, the callbacks they make
 * and what happens when they are interrupted. AddAnimator must come first in a test, as it creates
 * the animator the helpers read. PlayFrames then advances the loop in long steps and collects X,
 * while callbacks made by Note write the frame number and a text into the shared diary. Comparing
 * the diary checks both the order and the moment of the calls.
 */
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Studio.Tests.Zindle;

public sealed class AnimatorTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _diary = [];
    private readonly LogRecorder _log = new();
    private ZindleAnimator _animator = null!;

    /// <summary>
    /// Rounded to two decimals so that positions can be compared exactly.
    /// </summary>
    private float X => MathF.Round(_animator.Transform.LocalPosition.X, 2);

    public void Dispose()
    {
        _log.Dispose();
        _loop.Dispose();
    }

    [Fact]
    public void A_clip_waits_for_its_delay_steps_once_a_frame_and_calls_back_at_its_end()
    {
        AddAnimator(new() { { "move", Move(1, delay: 0.5f) } });
        _animator.Play("move", Note("done"));
        Assert.Equal(1.5f, _animator.GetClipDuration("move"));
        // The frame that completes the delay already moves the clip by its full step. So with
        // steps of 0.25 and a delay of 0.5, X is 0.25 after the second frame and reaches 1 in the
        // fifth, where the callback follows.
        Assert.Equal([0, 0.25f, 0.5f, 0.75f, 1, 1], PlayFrames(6));
        Assert.Equal(["5 done"], _diary);
        Assert.Equal("move", _animator.CurrentClipKey);
    }

    [Fact]
    public void Clips_of_a_window_go_on_while_the_game_is_held()
    {
        AddAnimator(new() { { "show", Move(1, delay: 0.5f) } });
        using var hold = _loop.Clock.Hold();

        // On the held clock this clip makes no progress. Playing it again below replaces it, and
        // its callback is dropped because the clip does not complete on kill.
        _animator.Play("show", Note("never"));
        _loop.RunVirtual(2);
        Assert.Equal(0, X);

        _animator.IsUnscaled = true;
        _animator.Play("show", Note("done"));
        _loop.RunVirtual(1);
        // One unscaled second less the delay of 0.5 leaves the clip about halfway.
        Assert.InRange(X, 0.4f, 0.6f);

        _loop.RunVirtual(1);
        Assert.EndsWith("done", Assert.Single(_diary));
    }

    [Fact]
    public void A_loop_continues_with_the_time_that_is_left_of_the_frame()
    {
        AddAnimator(new()
        {
            {
                "round", new()
                {
                    Loop = true,
                    Duration = 1,
                    Nodes = { new PositionCurveXYZNode { RangeX = (0, 1) } },
                    Events = { { "start", 0 }, { "half", 0.5f }, { "end", 1 } },
                }
            },
        });

        _animator.Play("round");
        // The fourth frame reaches 1.2, so the next round begins at 0.2. The wrap calls the start
        // event again, but not the one at 1.
        Assert.Equal([0.3f, 0.6f, 0.9f, 0.2f], PlayFrames(4, 0.3f));
        Assert.Equal(["1 start", "2 half", "4 start"], _diary);
    }

    /// <summary>
    /// Holds a name, an action and the expected diary. The action takes the test as a parameter
    /// because this data is static and built without an instance.
    /// </summary>
    public static TheoryData<string, Action<AnimatorTests>, string[]> Interruptions => new()
    {
        { "silent clips stay silent", test => test.Interrupt(completes: false), ["after the call", "other"] },
        { "others come to their end first", test => test.Interrupt(completes: true), ["first 1", "after the call", "other"] },
        {
            "switching off says nothing", test =>
            {
                test._animator.Play("completes", () => test._diary.Add("never"));
                // Although this clip completes on kill, deactivating its object drops the callback
                // and empties the current key.
                test._animator.Object.Active = false;
                test._diary.Add($"'{test._animator.CurrentClipKey}'");
            }, ["''"]
        },
        {
            "a clip that ends by switching itself off has come to its end", test =>
                test._animator.Play("leaves", () => test._diary.Add("gone")), ["gone"]
        },
        {
            "nothing to play is over at once", test =>
            {
                test._animator.Play("unknown", () => test._diary.Add("unknown"));
                test._animator.Play("empty", () => test._diary.Add("empty"));
            }, ["unknown", "empty"]
        },
        {
            "hidden and destroyed animators are over at once and say why", test =>
            {
                // An animator that cannot play still calls back, within Play, so that a caller
                // waiting for the end is not stuck. The reason goes to the log, which is added to
                // the diary.
                test._animator.Object.Active = false;
                test._animator.Play("completes", () => test._diary.Add("hidden"));
                test._animator.Object.Destroy();
                test._animator.Play("completes", () => test._diary.Add("destroyed"));
                test._diary.AddRange(test._log.Texts);
            }, [
                "hidden", "destroyed", "[ZindleAnimator] Object disabled in hierarchy",
                "[ZindleAnimator] Object already destroyed",
            ]
        },
    };

    [Theory]
    [MemberData(nameof(Interruptions), DisableDiscoveryEnumeration = true)]
    public void Callbacks_of_interrupted_clips_are_called_once_or_never(string _, Action<AnimatorTests> interrupt, string[] diary)
    {
        AddAnimator(new()
        {
            { "completes", Move(1, completeOnKill: true) },
            { "silent", Move(1) },
            { "other", Move(0) },
            { "empty", null },
            { "leaves", new() { Nodes = { new SceneObjectSetActiveNode { SetActive = false, NormalizedSpawnTime = 1 } } } },
        });

        interrupt(this);
        // Clips that have not ended within Play, such as the one of zero length, get their end
        // here.
        _loop.RunVirtual(0.1);

        Assert.Equal(diary, _diary);
    }

    [Fact]
    public void Clips_that_start_each_other_when_killed_are_stopped_after_sixteen_rounds()
    {
        AddAnimator(new()
        {
            { "ping", Move(1, completeOnKill: true), "pong" },
            { "pong", Move(1, completeOnKill: true), "ping" },
            { "third", Move(1) },
        });

        _animator.Play("ping");
        // Killing ping completes it, which starts pong, whose kill starts ping again. Without a
        // limit this would not end; the clip asked for last must win.
        _animator.Play("third");

        Assert.Equal("third", _animator.CurrentClipKey);
    }

    [Fact]
    public void A_clip_can_take_its_duration_from_its_nodes()
    {
        AddAnimator(new()
        {
            {
                "list", new()
                {
                    DynamicDuration = true,
                    Nodes = { new ZindleAnimatorSequentialNode { ClipName = "pop", ExecuteDelay = 0.5f } },
                }
            },
            { "nothing", new() { DynamicDuration = true, CompleteOnKill = true } },
        });
        foreach (var name in new[] { "a", "b", "c" })
        {
            _animator.Object.Add(new SceneObject(name)
            {
                Components =
                {
                    new ZindleAnimator
                    {
                        Clips = new() { { "pop", new() { Duration = 1, Events = { { "popped", 0 } } } } },
                        Events = [new("popped", Note(name))],
                    },
                },
            });
        }

        // Three children started 0.5 apart give a duration of 1, as the length of their own clips
        // does not count. With frames of 0.25 they start in frames 1, 2 and 4, and their events
        // are heard one frame later, so the last child follows the end of the list.
        _animator.Play("list", Note("done"));
        PlayFrames(6);
        Assert.Equal(["2 a", "3 b", "4 done", "5 c"], _diary);

        // Without nodes there is no duration to take, so the clip is skipped: the callback comes
        // within Play, still in frame 6, and a message is logged.
        _animator.Play("nothing", Note("skipped"));
        Assert.Equal("6 skipped", _diary[^1]);
        Assert.Contains("Cannot evaluate dynamic duration 'nothing'", _log.Texts.Single());
    }

    /// <summary>
    /// X goes from 0 to 1, so it equals the progress of the clip.
    /// </summary>
    private static ZindleAnimationClip Move(float seconds, float delay = 0, bool completeOnKill = false) => new()
    {
        Delay = delay,
        Duration = seconds,
        CompleteOnKill = completeOnKill,
        Nodes = { new PositionCurveXYZNode { RangeX = (0, 1) } },
    };

    private void AddAnimator(ZindleAnimatorClips clips)
    {
        _animator = new ZindleAnimator
        {
            Clips = clips,
            Events = [new("start", Note("start")), new("half", Note("half")), new("end", Note("end"))],
        };
        _loop.Stage.Add(new SceneObject("panel") { Components = { _animator } });
    }

    private void Interrupt(bool completes)
    {
        _animator.Play(completes ? "completes" : "silent", () => _diary.Add($"first {X}"));
        _loop.RunVirtual(0.1);
        // If the first clip completes on kill, it jumps to its end inside this call, so its
        // callback reads X as 1 and comes before the next line. The callback of the other clip
        // waits for a frame.
        _animator.Play("other", () => _diary.Add("other"));
        _diary.Add("after the call");
    }

    /// <summary>Runs several long frames, and returns the position of the object after each of them.</summary>
    private List<float> PlayFrames(int frames, float seconds = 0.25f)
    {
        // At tenfold speed a real frame of 0.025 seconds advances the game by 0.25. The scale
        // stays set afterwards.
        _loop.Clock.Scale = 10;
        var positions = new List<float>();
        for (var i = 0; i < frames; i++)
        {
            _loop.RunFrame(seconds / 10);
            positions.Add(X);
        }

        return positions;
    }

    /// <summary>
    /// The frame is read when the callback runs, not when it is made.
    /// </summary>
    private Action Note(string text) => () => _diary.Add($"{_loop.Clock.Frame} {text}");
}
