/*
 * Moves a hero in and out of trigger zones in virtual time and checks when a zone counts him as
 * entered or gone. The constructor places him outside a zone at the origin and records its signals
 * as "in", "out" and "vanished" in a shared list. Walk and Stand change or keep his position while
 * the loop runs, so a test reads as a path with pauses, followed by a look at the list or the
 * zone's state. Durations matter: 0.2 seconds of standing are enough to enter the plain zone, 0.06
 * aren't.
 */
using Game.World;
using R3;

namespace Game.Tests.World;

public sealed class TriggerZoneTests : IDisposable
{
    private static readonly Vector3 Outside = new(5, 0, 0);

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly SceneObject _hero;
    private readonly TriggerZone _zone = new();
    private readonly List<string> _events = [];

    public TriggerZoneTests()
    {
        _hero = _loop.Stage.Add(new SceneObject("Hero")
        {
            Tag = TriggerZone.HeroTag,
            Transform = { LocalPosition = Outside },
            Components = { new CapsuleCollider() },
        });
        _loop.Stage.Add(new SceneObject("Zone")
        {
            Transform = { LocalScale = new Vector3(2) },
            Components = { new BoxCollider { IsTrigger = true }, _zone },
        });
        _zone.OnActivate.Subscribe(_ => _events.Add("in"));
        // The visitor is null when the hero was destroyed or hidden instead of walking out.
        _zone.OnDeactivate.Subscribe(visitor => _events.Add(visitor is null ? "vanished" : "out"));
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_hero_has_to_stop()
    {
        Walk(Outside, Vector3.Zero);

        // The player changes from one movement key to another.
        Stand(0.06);
        // He walks on to the other side, so crossing the whole zone with a short pause leaves no
        // event.
        Walk(Vector3.Zero, -Outside);
        Assert.Empty(_events);

        Walk(-Outside, Vector3.Zero);
        Stand(0.2);
        Assert.Equal(["in"], _events);

        Walk(Vector3.Zero, Outside);
        Assert.Equal(["in", "out"], _events);
    }

    [Fact]
    public void The_zone_waits_until_the_player_has_closed_his_window_and_the_camera_is_back()
    {
        var window = _loop.Stage.Add(new SceneObject("Window") { Components = { new FocusScope() } });
        _loop.Module<HudAreas>().IsPartlyHidden = true;
        Walk(Outside, Vector3.Zero);
        Stand(1);

        // Closing the window alone isn't enough, since the HUD is still partly hidden.
        window.Active = false;
        Stand(0.2);
        Assert.Empty(_events);

        _loop.Module<HudAreas>().IsPartlyHidden = false;
        Stand(0.2);
        Assert.Equal(["in"], _events);
    }

    [Fact]
    public void A_zone_that_appears_below_the_hero_waits_until_he_comes_back()
    {
        _zone.Show(false);
        _hero.Transform.Position = Vector3.Zero;
        Stand(0.5);

        _zone.Show(true);
        _zone.SetFirstActivate();
        Stand(2);
        // A step to 0.9 keeps him inside, so standing still there doesn't count as a new visit.
        Walk(Vector3.Zero, new Vector3(0.9f, 0, 0));
        Stand(1);
        Assert.Empty(_events);

        Walk(Vector3.Zero, Outside);
        Walk(Outside, Vector3.Zero);
        Stand(0.2);
        Assert.Equal(["in"], _events);
    }

    [Fact]
    public void Before_goods_are_taken_the_hero_has_to_stand_for_a_while_unless_the_player_agrees()
    {
        var zone = new TriggerZone
        {
            UseStopToActivateTimer = true,
            StopToActivateTime = 0.7f,
            TakesGoods = true,
        };
        _loop.Stage.Add(new SceneObject("Price")
        {
            Transform = { LocalScale = new Vector3(2) },
            Components = { new BoxCollider { IsTrigger = true }, zone },
        });

        // The hero only stops because another window has taken the focus.
        _loop.Module<InputDevices>().Source = new OtherWindow();
        Walk(Outside, Vector3.Zero);
        Stand(1);
        Assert.False(zone.IsActive);

        _loop.Module<InputDevices>().Source = null;
        Stand(0.5);
        // Half a second of the required 0.7 gives about 0.71, as the time spent without focus
        // didn't count. The next 0.3 seconds complete the wait.
        Assert.InRange(zone.StandingProgress, 0.5f, 0.9f);
        Assert.False(zone.IsActive);

        Stand(0.3);
        Assert.True(zone.IsActive);

        Walk(Vector3.Zero, Outside);
        Walk(Outside, Vector3.Zero);
        Stand(0.15);
        Assert.False(zone.IsActive);

        // After 0.15 of 0.7 seconds the zone would still wait, but SkipWait ends the wait for this
        // visit.
        zone.SkipWait();
        Stand(0.1);
        Assert.True(zone.IsActive);

        // Switching the zone off and on under a standing hero doesn't start a new visit, even
        // after 2 seconds.
        zone.Object.Active = false;
        Stand(1);
        zone.Object.Active = true;
        Stand(2);
        Assert.False(zone.IsActive);
    }

    [Fact]
    public void A_hero_who_falls_in_the_zone_has_left_it()
    {
        Walk(Outside, Vector3.Zero);
        Stand(0.2);

        _hero.Destroy();
        Stand(0.2);

        Assert.Equal(["in", "vanished"], _events);
        Assert.False(_zone.IsActive);
    }

    /// <summary>
    /// With RequireExit, his return doesn't activate the zone again; without it, a second "in"
    /// follows.
    /// </summary>
    [Theory]
    [InlineData(false, new[] { "in", "vanished", "in" })]
    [InlineData(true, new[] { "in", "vanished" })]
    public void A_hero_who_was_only_hidden_has_not_left(bool requiresExit, string[] expected)
    {
        _zone.RequireExit = requiresExit;
        Walk(Outside, Vector3.Zero);
        Hide();
        Assert.Equal(expected, _events);

        Repeat();
        Walk(Vector3.Zero, Outside);
        Walk(Outside, Vector3.Zero);
        Stand(0.2);
        Assert.Equal("in", _events[^1]);

        // A zone that appears below the hero isn't entered when he is hidden and shown again.
        _zone.Show(false);
        _events.Clear();
        _zone.Show(true);
        _zone.SetFirstActivate();
        Hide();
        Assert.Empty(_events);

        Repeat();

        // Enters the zone again, as a click of the player does.
        void Repeat()
        {
            _zone.Repeat();
            Stand(0.2);
            // After the list was cleared, this passes only if Repeat has added a new entry.
            Assert.Equal("in", _events[^1]);
        }

        void Hide()
        {
            // The pauses let the zone react to each change before the next one.
            Stand(0.5);
            _hero.Active = false;
            Stand(1);
            _hero.Active = true;
            Stand(1);

            // A neighbour who leaves the zone doesn't count as the hero.
            var neighbour = _loop.Stage.Add(new SceneObject("Neighbour") { Components = { new CapsuleCollider() } });
            Stand(0.5);
            neighbour.Transform.Position = Outside;
            Stand(0.5);
        }
    }

    [Fact]
    public void A_zone_hidden_while_it_grows_has_its_size_the_next_time()
    {
        var visibility = new List<bool>();
        _zone.OnShow.Subscribe(visibility.Add);
        _zone.Show(true);
        // The second call changes nothing, so it adds no second true to the list.
        _zone.Show(true);
        Stand(0.1);
        Assert.NotEqual(new Vector3(2), _zone.Transform.LocalScale);

        // Hiding in mid-growth restores the full scale of 2 at once, without another frame.
        _zone.Show(false);
        Assert.Equal(new Vector3(2), _zone.Transform.LocalScale);
        Assert.Equal([true, false], visibility);
    }

    private void Walk(Vector3 from, Vector3 to)
    {
        const int frames = 30;
        for (var i = 1; i <= frames; i++)
        {
            // Counting from 1 makes the last frame land exactly on the target. A walk takes one
            // second, so 5 units become steps of 1/6, small enough to touch the zone on the way.
            _hero.Transform.Position = Vector3.Lerp(from, to, (float)i / frames);
            _loop.RunVirtual(1.0 / 30);
        }
    }

    private void Stand(double seconds) => _loop.RunVirtual(seconds);

    private sealed class OtherWindow : IInputSource
    {
        public void Read(InputFrame into) => into.HasLostFocus = true;
    }
}
