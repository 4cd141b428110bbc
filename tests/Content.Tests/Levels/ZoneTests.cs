using System.Numerics;
using Content.Places;
using Content.Theme;
using Engine.Cameras;
using Engine.Loop;
using Engine.Physics;
using Engine.Scenes;
using Engine.Ui;
using Game.Models.GameZones;

namespace Content.Tests.Levels;

public sealed class ZoneTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    /// <summary>As at the stalls, where the goods are brought to a plate behind the price.</summary>
    [Fact]
    public void The_price_over_the_hero_hides_the_plate_behind_it()
    {
        var (price, behind, beside) = (ZoneKinds.Pay(), Sign(new(0, 0, 3.4f)), Sign(new(6, 0, 3.4f)));
        var hero = new SceneObject("Hero") { Tag = TriggerZone.HeroTag, Components = { new CapsuleCollider() } };
        _loop.Stage.Add(price.Object);
        _loop.Stage.Add(hero);
        _loop.Stage.Add(new SceneObject("Camera")
        {
            Transform = { LocalPosition = new(0, 16, -15), LocalEulerAngles = new(46, 0, 0) },
            Components = { new VirtualCamera() },
        });
        _loop.RunVirtual(1);
        Assert.Equal((0, 1), (Shown(behind), Shown(beside)));

        // At its corner he hides nothing, so that it stays on the ground.
        foreach (var place in (Vector3[])[new(1.4f, 0, 0), new(0, 0, -8)])
        {
            hero.Transform.Position = place;
            _loop.RunVirtual(1);
            Assert.Equal((1, 1), (Shown(behind), Shown(beside)));
        }
    }

    private static float Shown(TriggerZone zone) => zone.Object.GetInChildren<FadeGroup>()!.Alpha;

    private TriggerZone Sign(Vector3 place)
    {
        var zone = ZoneKinds.Of(Signs.Bag, Tone.Neutral, "Goods zone");
        zone.Transform.LocalPosition = place;
        _loop.Stage.Add(zone.Object);
        return zone;
    }
}
