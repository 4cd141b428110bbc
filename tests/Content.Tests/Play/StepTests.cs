/*
 * Builds a small stage in a GameLoop, runs steps against it and compares the message of whatever
 * each step throws with an expected beginning. Time passes only through the callback given to Run,
 * which advances the loop virtually. The steps share one stage and run in the listed order, so a
 * step that changes the stage decides what later ones find.
 */
using System.Collections;
using Content.Tests.Play.Conditions;

namespace Content.Tests.Play;

/// <summary>
/// Tests the steps that all played tests consist of: a step ends when its condition is met, and otherwise says what was
/// found.
/// </summary>
public sealed class StepTests : UiTest, IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public StepTests()
    {
        // The steps look these objects up by name, either bare as "Label" or with the parent as
        // "Page/Label", so renaming one changes the expected messages too.
        _loop.Stage.Add(Canvas.OnScreen("Page", 0,
            new Text("Bread").Sized(90, 20).Named("Label"),
            new Toggle { IsOn = true }.Sized(90, 20).Named("Switch"),
            new Slider { Value = 0.3f }.Sized(90, 20).Named("Volume")).Object);
        // 30 degrees lies inside the interval 29 to 31 and outside 31 to 40, which gives one
        // passing and one failing rotation step.
        _loop.Stage.Add(new SceneObject("Wheel") { Transform = { LocalEulerAngles = new Vector3(0, 0, 30) } });
        _loop.Stage.Catalog.Add("Kitchen", static _ => { });
        // With exactly one entity, SetCount(1) is met and SetCount(2) reports an actual count of
        // 1.
        Contexts.CreateSharedInstance().Buff.CreateEntity();
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_step_ends_when_it_finds_what_it_waits_for_or_says_what_is_there_instead()
    {
        (IEnumerable Step, string Fault)[] steps =
        [
            (AssertLabel("Page/Label", "Bread"), ""),
            (AssertLabel("Label", "bread"), "Label Label\n text expected: bread,\n actual: Bread"),
            (AssertLabel("Wheel", "Bread"), "Label object Wheel has no Text attached"),
            (AssertToggle("Switch", true), ""),
            (AssertToggle("Switch", false), "Toggle Switch\n value expected: False,\n actual: True"),
            (AssertSlider("Volume", 0.1f + 0.2f), ""),
            (AssertSlider("Loudness", 0.3f), "Slider object Loudness does not exist"),
            (AssertObjectEulerRotationZ("Wheel", new Interval(29, 31)), ""),
            (AssertObjectEulerRotationZ("Wheel", new Interval(31, 40)), "Object Wheel\n z expected inside: Origin: 31, End: 40"),
            (WaitFor(new ObjectAnimationPlaying("Wheel", "spin"), 2), "Animation object Wheel has no ZindleAnimator attached"),
            (AssertObjectArrayActive("Label", "Switch"), ""),
            (AssertObjectArrayInactive("Nobody", "Switch"), "ObjectDisappeared(Switch)"),
            (AssertEntityMatch<BuffEntity>("one").SetCount(1).SetEntityMatch(static buff => buff.IsEnabled).Build(), ""),
            (AssertEntityMatch<BuffEntity>("two").SetCount(2).Build(),
                "EntityMatch(two : Unexpected count case, actual count: 1)"),
            (WaitWhile(() => _loop.Clock.Time > 0, 2), ""),
            (PressToggle("Label"), "Toggle 'Label' was not found, but Switch"),
            (LoadScene("Kitchen"), ""),
            (AssertObjectActive("Label"), "ObjectAppeared(Label)"),
        ];

        // Steps also have to end while the game is paused.
        using var hold = _loop.Clock.Hold();
        // LoadScene has to stay next to last: Label is found before it, and the final step expects
        // Label to be missing once Kitchen is loaded.
        foreach (var (step, fault) in steps)
        {
            var failure = Record.Exception(() => Run(step, seconds => _loop.RunVirtual(seconds)));
            // "well" stands for a step that threw nothing. Only the beginning of a message is
            // compared, so text after the expected fault is ignored.
            Assert.StartsWith(fault.Length == 0 ? "well" : $"Operation timed out (2s): {fault}", failure?.Message ?? "well");
        }

        // With a timeout of 0 the unmet count must throw before any wait is requested. A wait
        // would call Assert.Fail, whose exception is not a TimeoutException and so fails the test.
        var check = AssertEntityMatch<BuffEntity>("now").SetCount(2).SetTimeout(0).Build();
        Assert.Throws<TimeoutException>(() => Run(check, static _ => Assert.Fail("It has waited.")));
    }
}
