/*
 * Checks the order in which scene objects get their callbacks as they wake, start, switch, move
 * and go. Most cases are rows of a table: an action on the house and lamp, and the diary it must
 * leave. Adding the house to the stage wakes both, but starts and updates need a frame. Destroy
 * also leaves its last callbacks to the end of a frame, while DestroyNow runs them at once.
 */
namespace Engine.Tests.Scenes;

/// <summary>Uses a house with a lamp as its child. Both record their callbacks.</summary>
public sealed class LifecycleTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _diary = [];
    private readonly SceneObject _house;
    private readonly SceneObject _lamp;
    private readonly CallbackRecorder _houseRecorder;
    private readonly CallbackRecorder _lampRecorder;

    /// <summary>
    /// The test framework creates a new instance for each case, so reactions and switches don't
    /// carry over. The house isn't on the stage yet, so nothing is recorded here.
    /// </summary>
    public LifecycleTests()
    {
        _houseRecorder = new CallbackRecorder("house", _diary);
        _lampRecorder = new CallbackRecorder("lamp", _diary);
        _lamp = new SceneObject("lamp") { Components = { _lampRecorder } };
        _house = new SceneObject("house") { Components = { _houseRecorder }, Children = { _lamp } };
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Each row holds a description, the action and the expected diary. Rows that clear the diary
    /// compare only what comes after that.
    /// </summary>
    public static TheoryData<string, Action<LifecycleTests>, string> Lives => new()
    {
        {
            "everything exists before anything is enabled, and starts before its first update", test => test.AddHouse(frames: 1),
            "house created, lamp created, house enabled, lamp enabled, house start, lamp start, "
            + "house update, lamp update, house late, lamp late"
        },
        {
            "what is off waits, and is created once", test =>
            {
                // Off while the house wakes, the lamp isn't created until it is switched on.
                // Toggling the house later brings only disabled and enabled, not a second created.
                test._lamp.Active = false;
                test.AddHouse();
                test._diary.Clear();
                test._lamp.Active = true;
                test._house.Active = false;
                test._house.Active = true;
            }, "lamp created, lamp enabled, house disabled, lamp disabled, house enabled, lamp enabled"
        },
        {
            "a component has a switch of its own", test =>
            {
                // The component's switch holds back enabled but not created. Turning it on again
                // under an inactive house brings nothing either, since both switches must be on.
                test._lampRecorder.Enabled = false;
                test.AddHouse();
                test._house.Active = false;
                test._lampRecorder.Enabled = true;
            }, "house created, lamp created, house enabled, house disabled"
        },
        {
            "start comes only to what is still on", test =>
            {
                test.AddHouse();
                test._diary.Clear();
                // Comes after waking but before the first frame, so the lamp's start was still due
                // and is dropped.
                test._lamp.Active = false;
                test.RunFrame();
            }, "lamp disabled, house start, house update, house late"
        },
        {
            "destroying ends the frame without another call", test =>
            {
                test.AddHouse(frames: 1);
                test._diary.Clear();
                // The house updates before the lamp, so the lamp loses its update and late update
                // in this very frame. Its disabled and destroyed follow after the house's late
                // update.
                test._houseRecorder.Reactions["update"] = test._lamp.Destroy;
                test.RunFrame();
            }, "house update, house late, lamp disabled, lamp destroyed"
        },
        {
            "what is destroyed before it started never starts", test =>
            {
                test.AddHouse();
                test._diary.Clear();
                // Parents are disabled before their children, but children are destroyed before
                // their parents.
                test._house.Destroy();
                test.RunFrame();
            }, "house disabled, lamp disabled, lamp destroyed, house destroyed"
        },
        {
            "destroying at once runs everything at once", test =>
            {
                test.AddHouse();
                test._diary.Clear();
                // No frame follows, so the entries must come from within this call.
                test._house.DestroyNow();
            }, "house disabled, lamp disabled, lamp destroyed, house destroyed"
        },
        {
            "what never woke ends silently", test => test._house.Destroy(), ""
        },
        {
            "a component can go alone", test =>
            {
                test.AddHouse(frames: 1);
                test._diary.Clear();
                // Removes only the component. Its object stays, but no longer finds it.
                test._lampRecorder.Destroy();
                test.RunFrame();
                Assert.Null(test._lamp.Get<CallbackRecorder>());
            }, "house update, house late, lamp disabled, lamp destroyed"
        },
        {
            "callbacks may switch their own object", test =>
            {
                // The lamp switches off its own parent while both are being enabled. Both are off
                // before the frame comes, so it brings no start or update.
                test._lampRecorder.Reactions["enabled"] = () => test._house.Active = false;
                test.AddHouse(frames: 1);
            }, "house created, lamp created, house enabled, lamp enabled, house disabled, lamp disabled"
        },
        {
            "callbacks may destroy their own object", test =>
            {
                // The house goes before the lamp's turn to be created, so the lamp leaves no
                // entry. The house was never enabled and so isn't disabled either.
                test._houseRecorder.Reactions["created"] = () => test._house.DestroyNow();
                test.AddHouse(frames: 1);
            }, "house created, house destroyed"
        },
        {
            "whoever leaves as he wakes keeps his sibling from nothing", test =>
            {
                // Adds a second child after the lamp. The lamp then leaves the list of children
                // while that list is being woken, and the bed must still get its turn.
                test._house.Add(new SceneObject("bed") { Components = { new CallbackRecorder("bed", test._diary) } });
                test._lampRecorder.Reactions["created"] = () => test._lamp.SetParent(null, keepWorldPlace: true);
                test.AddHouse();
            }, "house created, lamp created, bed created, house enabled, lamp enabled, bed enabled"
        },
        {
            "taken out of a parent that was never in a scene, an object sleeps on", test =>
            {
                // The house isn't on the stage yet, so losing its parent doesn't bring the lamp
                // onto the stage.
                test._lamp.SetParent(null, keepWorldPlace: true);
                test.AddHouse();
                Assert.Null(test._lamp.Parent);
            }, "house created, house enabled"
        },
        {
            "taken into a parent that sleeps, an object sleeps too", test =>
            {
                // The chest was never added to the stage. Moving into it disables the lamp without
                // destroying it, and its start doesn't come.
                test.AddHouse();
                test._diary.Clear();
                test._lamp.SetParent(new SceneObject("chest"), keepWorldPlace: false);
                test.RunFrame();
            }, "lamp disabled, house start, house update, house late"
        },
        {
            "whoever throws keeps nobody else from their turn", test =>
            {
                // The house throws in all seven callbacks on purpose, so the log is kept off the
                // console.
                Log.ToConsole = false;
                foreach (var moment in "created enabled start update late disabled destroyed".Split())
                    test._houseRecorder.Reactions[moment] = () => throw new InvalidOperationException(moment);
                test.AddHouse(frames: 1);
                test._diary.Clear();
                test._house.Destroy();
                test.RunFrame();
            }, "house disabled, lamp disabled, lamp destroyed, house destroyed"
        },
    };

    /// <summary>
    /// The actions can't be serialized, so the rows are read when the test runs and not when tests
    /// are discovered. The description only names the case.
    /// </summary>
    [Theory]
    [MemberData(nameof(Lives), DisableDiscoveryEnumeration = true)]
    public void Callbacks_come_in_their_order(string _, Action<LifecycleTests> live, string diary)
    {
        live(this);
        Assert.Equal(diary, string.Join(", ", _diary));
    }

    [Fact]
    public void What_is_destroyed_is_absent_at_once()
    {
        AddHouse();

        _lamp.Destroy();
        Assert.False(_lamp.Exists());
        Assert.False(_lampRecorder.Exists());
        Assert.False(_lamp.Transform.Exists());
        Assert.Empty(_house.Children);
        Assert.Null(_loop.Stage.FindObject("house/lamp"));
        Assert.Single(_loop.Stage.FindAll<CallbackRecorder>());
        // Destroy hides the object at once, but its component keeps running until the frame ends,
        // when disabled and destroyed are called.
        Assert.True(_lampRecorder.IsRunning, "its callbacks wait for the end of the frame");

        RunFrame();
        Assert.False(_lampRecorder.IsRunning);
    }

    [Fact]
    public void An_object_that_joins_a_destroyed_parent_is_destroyed_with_it()
    {
        AddHouse();
        _house.Destroy();
        var guest = _loop.Stage.Add(new SceneObject("guest"));
        // The guest joins after Destroy was called on the house but before the frame carries it
        // out, so it must go along.
        guest.SetParent(_house, keepWorldPlace: true);
        RunFrame();

        Assert.False(guest.Exists());
    }

    /// <summary>
    /// With no frames, the house and lamp are only created and enabled, and their start is still to
    /// come.
    /// </summary>
    private void AddHouse(int frames = 0)
    {
        _loop.Stage.Add(_house);
        for (var i = 0; i < frames; i++)
            RunFrame();
    }

    private void RunFrame() => _loop.RunFrame(1 / 30.0);
}
