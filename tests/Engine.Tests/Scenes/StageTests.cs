namespace Engine.Tests.Scenes;

public sealed class StageTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _diary = [];

    public StageTests()
    {
        foreach (var name in new[] { "home", "island" })
        {
            _loop.Stage.Catalog.Add(name, scene =>
            {
                _diary.Add($"build {name}");
                scene.DisposeBeforeObjects(new DisposeAction(() => _diary.Add($"close {name}")));
                scene.Add(new SceneObject(name) { Components = { new CallbackRecorder(name, _diary) } });
            }, () => [() => _diary.Add("models"), () => _diary.Add("sounds")]);
        }
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_scene_that_replaces_others_first_closes_them_and_spares_what_lasts()
    {
        _loop.Stage.Load("home");
        var music = _loop.Stage.Add(new SceneObject("music"));
        _loop.Stage.MakePersistent(music);
        _diary.Clear();

        _loop.Stage.Load("island");

        Assert.Equal(["close home", "home disabled", "home destroyed", "build island", "island created", "island enabled"],
            _diary);
        Assert.True(music.Exists());
        Assert.True(music.IsActiveInHierarchy);
        Assert.Equal("island", _loop.Stage.Active.Name);
    }

    [Fact]
    public void A_component_may_add_a_scene_when_it_starts_and_replace_all_of_them_while_it_updates()
    {
        var door = new CallbackRecorder("door", _diary);
        door.Reactions["start"] = () => _loop.Stage.Load("home", SceneMode.Add);
        door.Reactions["update"] = () => _loop.Stage.Load("island");
        var firstScene = _loop.Stage.Active.Name;
        _loop.Stage.Add(new SceneObject("door") { Components = { door } });
        _loop.Stage.SceneLoaded += _ => _diary.Add($"in {_loop.Stage.Active.Name}");
        _diary.Clear();

        _loop.RunFrame(0.03);
        Assert.Equal(
            [
                "door start", "build home", "home created", "home enabled", $"in {firstScene}", "home start",
                "door update", "close home", "home disabled", "home destroyed", "door disabled", "door destroyed",
                "build island", "island created", "island enabled", "in island",
            ], _diary);

        _diary.Clear();
        _loop.RunFrame(0.03);
        Assert.Equal(["island start", "island update", "island late"], _diary);
    }

    [Fact]
    public void Loading_over_frames_prepares_step_by_step_and_opens_when_it_may()
    {
        var load = _loop.Stage.LoadOverFrames("home");
        load.MayOpen = false;
        var frames = 0;
        _loop.On(LoopPhase.Timers, () => frames++);
        var progress = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            _loop.RunFrame(0.03);
            progress.Add(load.Progress);
        }

        Assert.Equal([0.45f, 0.9f, 0.9f, 0.9f], progress);
        Assert.Equal(["models", "sounds"], _diary);

        load.MayOpen = true;
        _loop.RunFrame(0.03);
        Assert.True(load is { IsDone: true, Progress: 1 });
        Assert.Equal(5, frames);
    }

    [Fact]
    public void Loading_a_scene_that_cannot_be_built_ends_at_once()
    {
        Log.ToConsole = false;
        _loop.Stage.Catalog.Add("ruin", _ => throw new InvalidOperationException("no stones"));

        var load = _loop.Stage.LoadOverFrames("ruin");
        _loop.RunFrame(0.03);
        Assert.True(load.IsDone);
        Assert.Equal("no stones", load.Error?.Message);
    }

    [Fact]
    public void A_scene_handler_that_throws_does_not_affect_the_others()
    {
        Log.ToConsole = false;
        _loop.Stage.SceneClosed += _ => throw new InvalidOperationException("deaf");
        _loop.Stage.SceneLoaded += _ => throw new InvalidOperationException("deaf");
        _loop.Stage.SceneLoaded += scene => _diary.Add($"in {scene.Name}");

        var load = _loop.Stage.LoadOverFrames("home");
        _loop.RunVirtual(0.1);

        Assert.Null(load.Error);
        Assert.Contains("in home", _diary);
    }

    [Fact]
    public void An_unknown_scene_is_named_together_with_the_known_ones()
    {
        var error = Assert.Throws<ArgumentException>(() => _loop.Stage.Load("moon"));
        Assert.Contains("no scene 'moon'; available scenes: home, island", error.Message);
    }

    [Fact]
    public void Objects_are_found_by_name_path_tag_and_type_while_they_are_active()
    {
        var lamp = new SceneObject("lamp") { Tag = "light", Components = { new CallbackRecorder("lamp", _diary) } };
        var attic = new SceneObject("attic") { Children = { lamp } };
        var house = _loop.Stage.Add(new SceneObject("house") { Children = { attic } });
        Assert.All(FindLamp(), found => Assert.Same(lamp, found));

        attic.Active = false;
        Assert.All(FindLamp(), Assert.Null);
        Assert.NotNull(_loop.Stage.Find<CallbackRecorder>(withInactive: true));
        Assert.Same(lamp, house.Find("attic/lamp"));

        SceneObject?[] FindLamp() =>
        [
            _loop.Stage.FindObject("lamp"),
            _loop.Stage.FindObject("attic/lamp"),
            _loop.Stage.FindObject("house/attic/lamp"),
            _loop.Stage.FindWithTag("light"),
            _loop.Stage.Find<CallbackRecorder>()?.Object,
        ];
    }

    [Fact]
    public void Those_who_stay_are_updated_in_their_order_after_many_have_left()
    {
        var diary = new List<string>();
        var crowd = Enumerable.Range(0, 60)
            .Select(number => _loop.Stage.Add(new SceneObject { Components = { new CallbackRecorder($"{number}", diary) } }))
            .ToList();

        _loop.RunVirtual(0.1);
        foreach (var leaving in crowd.Where((_, index) => index % 20 != 7))
            leaving.Destroy();
        _loop.RunVirtual(0.1);

        diary.Clear();
        _loop.RunFrame(1);
        Assert.Equal(["7 update", "27 update", "47 update"], diary.Where(line => line.EndsWith("update")));
    }

    [Fact]
    public void An_object_changes_its_parent_with_or_without_its_place_in_the_world()
    {
        var cart = _loop.Stage.Add(new SceneObject("cart")
        {
            Transform = { LocalPosition = new(5, 0, 0), LocalEulerAngles = new(0, 90, 0), LocalScale = new(2, 2, 2) },
        });
        var box = _loop.Stage.Add(new SceneObject("box") { Transform = { LocalPosition = new(5, 0, 4) } });

        box.SetParent(cart, keepWorldPlace: true);
        Assert.Equal(new Vector3(5, 0, 4), Round(box.Transform.Position));
        Assert.Equal(new Vector3(-2, 0, 0), Round(box.Transform.LocalPosition));
        Assert.Equal(new Vector3(0.5f), Round(box.Transform.LocalScale));

        box.SetParent(null, keepWorldPlace: false);
        Assert.Equal(new Vector3(-2, 0, 0), Round(box.Transform.Position));

        box.SetParent(cart, keepWorldPlace: false);
        Assert.Throws<InvalidOperationException>(() => cart.SetParent(box, keepWorldPlace: false));
    }

    private static Vector3 Round(Vector3 value) => Vector3.Round(value * 1000) / 1000;

    private sealed class DisposeAction(Action action) : IDisposable
    {
        public void Dispose() => action();
    }
}
