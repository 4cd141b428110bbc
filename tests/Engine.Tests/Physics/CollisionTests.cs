namespace Engine.Tests.Physics;

public sealed class CollisionTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _seen = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_zone_tells_once_who_comes_in_and_who_leaves()
    {
        Zone(at: 10);
        var hero = Body("hero", at: 0);
        Frame();
        hero.Transform.Position = new Vector3(10, 0, 1);
        Frame();
        Frame();
        Assert.Equal(["in hero"], _seen);

        hero.Transform.Position = new Vector3(20, 0, 0);
        Frame();
        Assert.Equal(["in hero", "out hero"], _seen);
    }

    [Fact]
    public void A_zone_that_appears_over_a_standing_hero_notices_him()
    {
        Body("hero", at: 0);
        var zone = Zone(at: 0);
        zone.Object.Active = false;
        Frame();
        Assert.Empty(_seen);

        zone.Object.Active = true;
        Frame();
        Assert.Equal(["in hero"], _seen);
    }

    [Theory]
    [InlineData("body off")]
    [InlineData("body destroyed")]
    [InlineData("zone off")]
    [InlineData("zone destroyed")]
    public void No_exit_is_reported_if_the_body_or_the_zone_is_gone(string trouble)
    {
        var zone = Zone(at: 0);
        var hero = Body("hero", at: 0);
        Frame();
        switch (trouble)
        {
            case "body off": hero.Enabled = false; break;
            case "body destroyed": hero.Object.Destroy(); break;
            case "zone off": zone.Object.Active = false; break;
            default: zone.Object.Destroy(); break;
        }

        Frame();
        Frame();
        Assert.Equal(["in hero"], _seen);
        Assert.Empty(zone.Inside);
    }

    [Fact]
    public void A_zone_may_destroy_itself_and_its_guests_while_it_tells_of_them()
    {
        var zone = Zone(at: 0);
        var first = Body("first", at: 0);
        Body("second", at: 1);
        zone.Entered += _ => first.Object.Destroy();
        zone.Entered += _ => zone.Object.DestroyNow();
        Frame();
        Frame();
        Assert.Equal(["in first"], _seen);
    }

    [Theory]
    [InlineData(0, 0.5f, true)]
    [InlineData(0, 5, false)]
    [InlineData(45, 5, true)]
    public void Walls_on_the_asked_layer_block_sight_as_they_stand(float turn, float z, bool isBlocked)
    {
        _loop.Stage.Add(new SceneObject("wall")
        {
            Transform = { LocalPosition = new Vector3(5, 1, 0), LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { new BoxCollider { Size = new Vector3(16, 2, 0.5f) } },
        });
        Zone(at: 2);
        var space = _loop.Module<CollisionSpace>();
        var from = new Vector3(3, 1, z);
        var to = new Vector3(3, 1, -z);
        var above = from + 3 * Vector3.UnitY;
        var aboveTo = to + 3 * Vector3.UnitY;

        Assert.True(space.IsBlocked(from, to, Layer.Default.Mask));
        Assert.Equal(isBlocked, space.IsBlocked(from, to with { Z = z - 4.5f }, Layer.Default.Mask));
        Assert.False(space.IsBlocked(above, aboveTo, Layer.Default.Mask));
        Assert.False(space.IsBlocked(from, to, Layer.Named("Enemy").Mask));
    }

    private void Frame() => _loop.RunFrame(1 / 30.0);

    private BoxCollider Zone(float at)
    {
        var box = new BoxCollider { IsTrigger = true, Size = new Vector3(4, 2, 4) };
        box.Entered += body => _seen.Add($"in {body.Object.Name}");
        box.Left += body => _seen.Add($"out {body.Object.Name}");
        _loop.Stage.Add(new SceneObject("zone")
        {
            Transform = { LocalPosition = new Vector3(at, 0, 0) },
            Components = { box },
        });
        return box;
    }

    private CapsuleCollider Body(string name, float at)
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
