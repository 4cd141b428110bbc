/*
 * Checks trigger zones and lines of sight in the collision space. Zones write who enters and
 * leaves into a shared diary, which the tests compare as a whole, so that a repeated or surplus
 * event fails too. Moves and switches take effect in the diary only once a frame has run.
 */
namespace Engine.Tests.Physics;

public sealed class CollisionTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _diary = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_zone_tells_once_who_comes_in_and_who_leaves()
    {
        // Zones are 4 wide, so this one covers x = 8 to 12. The hero starts outside, enters at 10
        // and is out again at 20.
        AddZone(at: 10);
        var hero = AddBody("hero", at: 0);
        RunFrame();

        hero.Transform.Position = new Vector3(10, 0, 1);
        RunFrame();
        // A second frame inside must add no second entry.
        RunFrame();
        Assert.Equal(["in hero"], _diary);

        hero.Transform.Position = new Vector3(20, 0, 0);
        RunFrame();
        Assert.Equal(["in hero", "out hero"], _diary);
    }

    [Fact]
    public void A_zone_that_appears_over_a_standing_hero_notices_him()
    {
        AddBody("hero", at: 0);
        var zone = AddZone(at: 0);
        // Switched off before the first frame, the zone never gets to see the hero.
        zone.Object.Active = false;
        RunFrame();
        Assert.Empty(_diary);

        zone.Object.Active = true;
        RunFrame();
        Assert.Equal(["in hero"], _diary);
    }

    /// <summary>
    /// Each case removes one side of a contact in a different way, after the entry has been
    /// reported.
    /// </summary>
    [Theory]
    [InlineData("body off")]
    [InlineData("body destroyed")]
    [InlineData("zone off")]
    [InlineData("zone destroyed")]
    public void No_exit_is_reported_if_the_body_or_the_zone_is_gone(string trouble)
    {
        var zone = AddZone(at: 0);
        var hero = AddBody("hero", at: 0);
        RunFrame();

        switch (trouble)
        {
            case "body off": hero.Enabled = false; break;
            case "body destroyed": hero.Object.Destroy(); break;
            case "zone off": zone.Object.Active = false; break;
            default: zone.Object.Destroy(); break;
        }

        RunFrame();
        RunFrame();
        Assert.Equal(["in hero"], _diary);
        // The guest has to be forgotten even though no exit was told, or the zone would go on
        // listing a body that is gone.
        Assert.Empty(zone.Inside);
    }

    [Fact]
    public void A_zone_may_destroy_itself_and_its_guests_while_it_tells_of_them()
    {
        var zone = AddZone(at: 0);
        var first = AddBody("first", at: 0);
        AddBody("second", at: 1);
        // AddZone has already subscribed the diary, so "in first" is written before these two
        // handlers run. The zone is then gone at once, in the middle of its reports, and so the
        // second body isn't announced.
        zone.Entered += _ => first.Object.Destroy();
        zone.Entered += _ => zone.Object.DestroyNow();

        RunFrame();
        RunFrame();
        Assert.Equal(["in first"], _diary);
    }

    [Theory]
    [InlineData(0, 0.5f, true)]
    [InlineData(0, 5, false)]
    [InlineData(45, 5, true)]
    public void Walls_on_the_asked_layer_block_sight_as_they_stand(float turn, float z, bool isBlocked)
    {
        // Unturned, the wall covers z = -0.25 to 0.25 and reaches up to y = 2. Turned by 45
        // degrees about (5, 0), it crosses x = 3 at z = 2.
        _loop.Stage.Add(new SceneObject("wall")
        {
            Transform = { LocalPosition = new Vector3(5, 1, 0), LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { new BoxCollider { Size = new Vector3(16, 2, 0.5f) } },
        });
        // A trigger in the line of sight, which mustn't block it. Otherwise the second case would
        // fail.
        AddZone(at: 2);
        var space = _loop.Module<CollisionSpace>();
        var from = new Vector3(3, 1, z);
        var to = new Vector3(3, 1, -z);
        // Three units higher is y = 4, above the wall's top at 2.
        var fromAbove = from + 3 * Vector3.UnitY;
        var toAbove = to + 3 * Vector3.UnitY;

        Assert.True(space.IsBlocked(from, to, Layer.Default.Mask));
        // The line ends 4.5 from its start. From z = 0.5 it passes the flat wall. From 5 it ends
        // at 0.5, short of the flat wall but beyond the turned one at 2.
        Assert.Equal(isBlocked, space.IsBlocked(from, to with { Z = z - 4.5f }, Layer.Default.Mask));
        Assert.False(space.IsBlocked(fromAbove, toAbove, Layer.Default.Mask));
        // The wall is on the default layer, so a mask for another layer must miss it.
        Assert.False(space.IsBlocked(from, to, Layer.Named("Enemy").Mask));
    }

    private void RunFrame() => _loop.RunFrame(1 / 30.0);

    /// <summary>
    /// The diary handlers are subscribed first, so an entry is written before a handler that a test
    /// adds later.
    /// </summary>
    private BoxCollider AddZone(float at)
    {
        var box = new BoxCollider { IsTrigger = true, Size = new Vector3(4, 2, 4) };
        box.Entered += body => _diary.Add($"in {body.Object.Name}");
        box.Left += body => _diary.Add($"out {body.Object.Name}");
        _loop.Stage.Add(new SceneObject("zone")
        {
            Transform = { LocalPosition = new Vector3(at, 0, 0) },
            Components = { box },
        });
        return box;
    }

    /// <summary>
    /// The capsule's centre is 1 above the object's origin, which therefore lies at its feet.
    /// </summary>
    private CapsuleCollider AddBody(string name, float at)
    {
        var body = new CapsuleCollider { Center = Vector3.UnitY };
        _loop.Stage.Add(new SceneObject(name)
        {
            Transform = { LocalPosition = new Vector3(at, 0, 0) },
            Components = { body },
        });
        return body;
    }
}
