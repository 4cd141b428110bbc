using Content.Units;
using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.Upgrades;

namespace Content.Tests.Units;

public sealed class HeroTests : IDisposable
{
    private readonly Holm _holm = new();

    public void Dispose() => _holm.Dispose();

    [Fact]
    public void He_goes_at_once_and_at_full_speed_where_the_stick_points_and_stops_with_it()
    {
        var hero = _holm.HeroAt(0, -12);

        var way = _holm.Steer(0.2f, 0, 0.5);

        Assert.All(Steps(way), step => Assert.Equal(hero.SpeedMove / 30, step.X, 3));
        Assert.All(Steps(way), step => Assert.Equal(0, step.Z, 3));
        Assert.True(hero.CurrentNormalizedSpeed > 0.9f && Vector3.Dot(hero.Transform.Forward, Vector3.UnitX) > 0.97f);
        Assert.All(Steps(_holm.Steer(0.05f, 0, 0.2)), step => Assert.Equal(0, step.Length()));
        Assert.True(hero.CurrentNormalizedSpeed < 0.05f);
    }

    /// <summary>
    /// From the middle of the holm to the sea in all directions, and on against the shore. On the ways to the north he
    /// meets the wall of the castle's terrace first, and gets round it.
    /// </summary>
    [Theory]
    [InlineData(1, 0.3f)]
    [InlineData(1, -1)]
    [InlineData(0.2f, -1)]
    [InlineData(-1, -0.4f)]
    [InlineData(-0.68f, 1, 2)]
    [InlineData(0.5f, 1, 2)]
    public void Along_the_shore_he_slides_without_a_jolt(float x, float z, int borders = 1)
    {
        var hero = _holm.HeroAt(0, -12);

        var steps = Steps(_holm.Steer(x, z, 14)).ToList();

        var most = hero.SpeedMove / 30 * 1.05f;
        Assert.All(steps, step => Assert.True(Flat(step).Length() <= most));
        // Never back, and never to and fro.
        Assert.All(steps, step => Assert.True(Vector2.Dot(Flat(step), new Vector2(x, z)) >= -1e-3f));
        // Only where he meets the wall and the shore does he lose speed all at once.
        Assert.Equal(borders, steps.Zip(steps.Skip(1)).Count(pair => (Flat(pair.Second) - Flat(pair.First)).Length() > 0.4f * most));
    }

    [Fact]
    public void Under_a_shield_nothing_hurts_him_until_it_is_gone()
    {
        var hero = _holm.HeroAt(0, -12);

        hero.SetInvulnerabilityDamage();
        hero.SetHealth(1);
        Assert.Equal(hero.MaxHealth, hero.Health.Value);

        _holm.Play(5);
        hero.SetHealth(1);
        Assert.Equal(1, hero.Health.Value);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(90)]
    public void However_much_he_carries_his_head_and_shoulders_are_seen_over_it(int most)
    {
        var hero = _holm.HeroAt(0, -12);
        hero.SetUpgradeSequenceType(EUpgradeSequenceType.MaxStack, most);
        var wool = _holm.Container.Get<GameData>().GetCurrencyData("Wool")!;
        while (hero.CanStack())
        {
            var item = _holm.Container.Get<ILootAnimationFactory>().Create(wool);
            item.SetShouldStack(true);
            hero.StackLootAnimation(item);
        }

        Assert.True(hero.Stack.Count >= most);
        var hips = Figure.PartOf(hero.Object, Figure.Body).Transform;
        var corners = hero.Stack.SelectMany(static item => item.Object.GetAllInChildren<MeshRenderer>()).SelectMany(static part =>
            part.Mesh.Vertices.Select(vertex => Vector3.Transform(vertex.Position, part.Transform.WorldMatrix)))
            .Select(hips.InverseTransformPoint).ToList();
        Assert.InRange(corners.Max(static corner => corner.Y), 0.3f, PlaceOf(Figure.Neck).Y);
        Assert.InRange(corners.Max(static corner => MathF.Abs(corner.X)), 0.1f, PlaceOf(Figure.ArmRight).X + 0.1f);

        Vector3 PlaceOf(string part) => Figure.PartOf(hero.Object, part).Transform.LocalPosition;
    }

    [Fact]
    public void Who_looks_after_him_sees_his_face_over_both_shoulders_and_all_of_it_when_he_stops()
    {
        var hero = _holm.HeroAt(0, -12);
        var eye = hero.Loop.Module<MainCamera>().View.Position;
        var away = Vector2.Normalize(Flat(hero.Transform.Position - eye));
        var neck = Figure.PartOf(hero.Object, Figure.Neck).Transform;
        var turns = new List<float>();
        _holm.Steer(away.X, away.Y, 0.5);
        for (var i = 0; i < 50; i++)
        {
            hero.Transform.Position = new Vector3(0, 0, -14);
            _holm.Steer(away.X, away.Y, 0.1);
            turns.Add(Turning.SignedAngle(hero.Transform.Forward, neck.Forward));
        }

        Assert.InRange(turns.Max(), 120, 140);
        Assert.InRange(turns.Min(), -140, -120);
        _holm.Play(0.5);
        Assert.InRange(Turning.Angle(neck.Forward, eye - hero.Transform.Position), 0, 45);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.5f, true)]
    public void He_slides_past_what_he_meets_aslant_and_stands_before_it_head_on(float aside, bool passes)
    {
        var hero = _holm.HeroAt(0, -12);
        Put(new NavigationObstacle { Size = new Vector2(0.4f, 3) }, 2.5f, -12);
        hero.Loop.Module<WalkableGround>().Bake();

        var way = _holm.Steer(1, aside, 3);

        Assert.Equal(passes, way[^1].X > 4);
    }

    /// <summary>A house that is built about him. When it has gone, nothing bars the way.</summary>
    [Fact]
    public void He_steps_out_of_what_appears_about_him_and_through_where_it_was()
    {
        var hero = _holm.HeroAt(0, -12);
        var ground = hero.Loop.Module<WalkableGround>();
        var house = Put(new NavigationObstacle { Size = new Vector2(4, 9) }, 0.5f, -12);
        ground.RequestUpdate();
        _holm.Play(1);
        var place = hero.Transform.Position;
        Assert.True(ground.IsOnGround(place) && place.X < -1.5f, $"He stands at {place}");

        house.Destroy();
        Assert.True(_holm.Steer(1, 0, 2)[^1].X > 4, "It still bars his way");
    }

    private SceneObject Put(NavigationObstacle obstacle, float x, float z) => _holm.Hero.Object.Stage.Add(
        new SceneObject("Thing") { Transform = { LocalPosition = new Vector3(x, 0, z) }, Components = { obstacle } });

    [Fact]
    public void He_is_hurt_heals_after_a_while_and_falls()
    {
        var hero = _holm.HeroAt(0, -12);
        hero.ApplyDamage(new(100, null), isBaseTarget: true);
        Assert.Equal(hero.MaxHealth - 100, hero.Health.Value);
        _holm.Play(2.5);
        Assert.Equal(hero.MaxHealth - 100, hero.Health.Value);
        _holm.Play(11.5);
        Assert.Equal(hero.MaxHealth, hero.Health.Value);

        hero.ApplyDamage(new(hero.MaxHealth, null), isBaseTarget: true);
        Assert.False(hero.IsDeath);
        _holm.Play(0.1);
        Assert.False(hero.Exists());
    }

    private static Vector2 Flat(Vector3 step) => new(step.X, step.Z);

    private static IEnumerable<Vector3> Steps(List<Vector3> way) => way.Zip(way.Skip(1), static (from, to) => to - from);
}
