/*
 * Checks how trigger zones share the screen with prices, arrows and the hero, in a bare loop with
 * a camera and without a built level. Each test fills the stage of the shared loop and lets
 * virtual time pass so that layout and fading can settle. It then reads the alpha of a FadeGroup
 * or a place on the screen.
 */
using Content.Places;
using Content.Theme;
using Game.World;

namespace Content.Tests.Levels;

public sealed class ZoneTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    /// <summary>At workshops, trigger zones are as close to each other as here.</summary>
    [Fact]
    public void The_price_beside_the_hero_hides_no_other_trigger_zone()
    {
        var price = ZoneKinds.Pay();
        var before = AddZone(new(0, 0, -2.2f));
        var beside = AddZone(new(2.6f, 0, 0));
        var hero = new SceneObject("Hero") { Tag = TriggerZone.HeroTag, Components = { new CapsuleCollider() } };

        _loop.Stage.Add(price.Object);
        _loop.Stage.Add(hero);
        AddCamera();
        _loop.RunVirtual(1);
        Assert.Equal(1, OpacityOf(price));
        Assert.Equal(1, OpacityOf(before));
        Assert.Equal(1, OpacityOf(beside));
    }

    [Fact]
    public void The_arrow_to_a_trigger_zone_hides_no_other_and_disappears_when_the_hero_arrives()
    {
        var look = new Template("Arrow", static () => new Box().And(new FadeGroup()).Object);
        var arrow = new TargetIndicatorUnlockView { Arrow = look };
        var target = AddZone(default);
        target.Object.Add(new SceneObject("Mark") { Components = { arrow } });

        var canvas = Canvas.OnScreen("Screen", 0);
        // The hero starts 9 units away, so the arrow has a reason to be shown until he is moved
        // onto the target at the origin.
        var hero = new SceneObject("Hero") { Tag = TriggerZone.HeroTag, Transform = { LocalPosition = new(9, 0, 0) } };
        _loop.Stage.Add(canvas.Object);
        _loop.Stage.Add(hero);
        AddCamera();
        _loop.RunVirtual(0.1);

        arrow.Init(canvas);
        // The canvas was empty before Init, so its first child is the arrow made from the
        // template.
        var seen = canvas.Object.Children[0];
        _loop.RunVirtual(1);
        Assert.True(IsAbove());

        // This zone lies 3.4 units behind the target as the camera sees it, so it appears in the
        // space above the target where the arrow was.
        AddZone(new Vector3(0, 0, 3.4f));
        _loop.RunVirtual(1);
        Assert.False(IsAbove());
        // The arrow has to give way by moving: full alpha rules out that it merely faded.
        Assert.Equal(1, seen.Get<FadeGroup>()!.Alpha);

        hero.Transform.Position = default;
        _loop.RunVirtual(1);
        Assert.Equal(0, seen.Get<FadeGroup>()!.Alpha);

        bool IsAbove() => seen.Transform.Position.Y
            > _loop.Module<MainCamera>().View.WorldToScreen(target.Transform.Position).Y;
    }

    private static float OpacityOf(TriggerZone zone) => zone.Object.GetInChildren<FadeGroup>()!.Alpha;

    private void AddCamera() => _loop.Stage.Add(new SceneObject("Camera")
    {
        Transform = { LocalPosition = new(0, 16, -15), LocalEulerAngles = new(46, 0, 0) },
        Components = { new VirtualCamera() },
    });

    private TriggerZone AddZone(Vector3 position)
    {
        var zone = ZoneKinds.Of(UiIcons.Bag, Tone.Neutral, "Goods zone");
        zone.Transform.LocalPosition = position;
        _loop.Stage.Add(zone.Object);
        return zone;
    }
}
