/*
 * Moves the hero through a simulated home world and checks his path, his pose and his health.
 * Steer holds the stick in a direction for some seconds and returns the positions he passed. Steps
 * turns these into differences and Flat drops the height, so that speed, turns and progress can be
 * measured. Tests with obstacles add them with Put and then have the WalkableGround renewed, since
 * his path depends on it.
 */
using Content.Units;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Content.Tests.Units;

public sealed class HeroTests : IDisposable
{
    private readonly UnitWorld _home = new();

    public void Dispose() => _home.Dispose();

    [Fact]
    public void The_hero_moves_at_full_speed_where_the_stick_points_and_stops_with_it()
    {
        var hero = _home.HeroAt(0, -12);

        // The stick is tilted by only 0.2, yet each step has the full length for a thirtieth of a
        // second: the tilt sets the direction, not the speed.
        var path = _home.Steer(0.2f, 0, 0.5);

        Assert.All(Steps(path), step => Assert.Equal(hero.SpeedMove / 30, step.X, 3));
        Assert.All(Steps(path), step => Assert.Equal(0, step.Z, 3));
        // A dot product above 0.97 allows the hero to face at most about 14 degrees off the x
        // axis.
        Assert.True(hero.CurrentNormalizedSpeed > 0.9f && Vector3.Dot(hero.Transform.Forward, Vector3.UnitX) > 0.97f);
        // A tilt of 0.05 counts as no input, so he stands still at once.
        Assert.All(Steps(_home.Steer(0.05f, 0, 0.2)), step => Assert.Equal(0, step.Length()));
        Assert.True(hero.CurrentNormalizedSpeed < 0.05f);
    }

    /// <summary>
    /// From the centre of the island to the sea in several directions, and on along the shore. To the north, the hero first
    /// meets the terrace wall of the castle and slides past it.
    /// </summary>
    [Theory]
    [InlineData(1, 0.3f)]
    [InlineData(1, -1)]
    [InlineData(0.2f, -1)]
    [InlineData(-1, -0.4f)]
    [InlineData(-0.68f, 1, 2)]
    [InlineData(0.5f, 1, 2)]
    public void The_hero_slides_smoothly_along_the_shore(float x, float z, int borders = 1)
    {
        var hero = _home.HeroAt(0, -12);

        // Fourteen seconds are meant to take him to the shore and a good way along it.
        var steps = Steps(_home.Steer(x, z, 14)).ToList();

        // Full speed for one frame plus 5 percent of tolerance. Sliding must not make him faster.
        var maxStep = hero.SpeedMove / 30 * 1.05f;
        Assert.All(steps, step => Assert.True(Flat(step).Length() <= maxStep));

        // He never moves backwards, or back and forth.
        Assert.All(steps, step => Assert.True(Vector2.Dot(Flat(step), new Vector2(x, z)) >= -1e-3f));

        // He only loses speed suddenly where he meets the wall or the shore.
        var changes = steps.Zip(steps.Skip(1), static (first, second) => (Flat(second) - Flat(first)).Length());
        // The change is the length of a difference between vectors, so a sharp turn counts as well
        // as a loss of speed. At constant full speed, the limit is reached at about 24 degrees.
        // The count must be exact: 1 for the shore, 2 when the terrace wall comes before it.
        Assert.Equal(borders, changes.Count(change => change > 0.4f * maxStep));
    }

    [Fact]
    public void A_shield_protects_the_hero_until_it_ends()
    {
        var hero = _home.HeroAt(0, -12);

        hero.SetInvulnerabilityDamage();
        // The shield makes this call without effect. The same call five seconds later works, so
        // the time of the shield is over by then.
        hero.SetHealth(1);
        Assert.Equal(hero.MaxHealth, hero.Health.Value);

        _home.Play(5);
        hero.SetHealth(1);
        Assert.Equal(1, hero.Health.Value);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(90)]
    public void The_head_and_shoulders_of_the_hero_stay_visible_however_much_he_carries(int most)
    {
        var hero = _home.HeroAt(0, -12);
        hero.SetUpgradeSequenceType(EUpgradeSequenceType.MaxStack, most);
        var wool = _home.Container.Get<GameData>().GetCurrencyData("Wool")!;
        // Ends when the hero refuses more, so StackLootAnimation has to fill his stack a little
        // each time.
        while (hero.CanStack())
        {
            var item = _home.Container.Get<ILootAnimationFactory>().Create(wool);
            item.SetShouldStack(true);
            hero.StackLootAnimation(item);
        }

        Assert.True(hero.Stack.Count >= most);

        // Vertices are brought into the space of the body, so the limits hold wherever the hero
        // stands and looks.
        var hips = Figure.PartOf(hero.Object, Figure.Body).Transform;
        var corners = hero.Stack.SelectMany(static item => item.Object.GetAllInChildren<MeshRenderer>()).SelectMany(static part =>
            part.Mesh.Vertices.Select(vertex => Vector3.Transform(vertex.Position, part.Transform.WorldMatrix)))
            .Select(hips.InverseTransformPoint).ToList();
        // The lower limits make sure that there is a visible stack at all. The upper ones keep it
        // below the neck and hardly wider than the arms.
        Assert.InRange(corners.Max(static corner => corner.Y), 0.3f, PlaceOf(Figure.Neck).Y);
        Assert.InRange(corners.Max(static corner => MathF.Abs(corner.X)), 0.1f, PlaceOf(Figure.ArmRight).X + 0.1f);

        // Gives the position relative to the parent part, so comparing it with the corners above
        // takes the body as the parent of neck and arm.
        Vector3 PlaceOf(string part) => Figure.PartOf(hero.Object, part).Transform.LocalPosition;
    }

    [Fact]
    public void A_picture_of_the_hero_shows_the_cape_that_belongs_to_his_clothes()
    {
        var hero = Figures.Warden.Build();
        Figures.Knight.Dress(hero);
        // Assert.Same asks for the identical mesh: dressing the figure must give it the cape that
        // the knight is built with.
        Assert.Same(CapeOf(Figures.Knight.Build()).Get<MeshRenderer>()!.Mesh, CapeOf(hero).Get<MeshRenderer>()!.Mesh);

        Figures.Fisher.Dress(hero);
        // Without a cape among the clothes, the part stays in the figure and is only switched off,
        // so it can still be found and shown again.
        Assert.False(CapeOf(hero).Active);

        static SceneObject CapeOf(SceneObject body) => Figure.PartOf(body, "Cape");
    }

    [Fact]
    public void A_hero_who_walks_away_looks_back_over_his_shoulders_and_faces_the_camera_when_he_stops()
    {
        var hero = _home.HeroAt(0, -12);
        var eye = hero.Loop.Module<MainCamera>().View.Position;
        // Only the horizontal direction from the camera to the hero is used, as the stick knows no
        // height.
        var away = Vector2.Normalize(Flat(hero.Transform.Position - eye));
        var neck = Figure.PartOf(hero.Object, Figure.Neck).Transform;
        var turns = new List<float>();

        _home.Steer(away.X, away.Y, 0.5);
        for (var i = 0; i < 50; i++)
        {
            // He is put back before each tenth of a second, so he can walk away for five seconds
            // without reaching an obstacle or the shore.
            hero.Transform.Position = new Vector3(0, 0, -14);
            _home.Steer(away.X, away.Y, 0.1);
            turns.Add(Turning.SignedAngle(hero.Transform.Forward, neck.Forward));
        }

        // The sign tells the shoulder. Both limits have to be met, so he must have looked over
        // each of them.
        Assert.InRange(turns.Max(), 120, 140);
        Assert.InRange(turns.Min(), -140, -120);

        _home.Play(0.5);
        Assert.InRange(Turning.Angle(neck.Forward, eye - hero.Transform.Position), 0, 45);
    }

    [Theory]
    [InlineData(0, 3, false)]
    [InlineData(0.5f, 3, true)]
    [InlineData(0, 0.4f, true)]
    public void The_hero_slides_past_an_obstacle_at_an_angle_and_stops_only_in_front_of_wide_ones(float aside, float width,
        bool passes)
    {
        var hero = _home.HeroAt(0, -12);
        Put(new NavigationObstacle { Size = new Vector2(0.4f, width) }, 2.5f, -12);
        // The ground is baked after the obstacle is in place, otherwise he would walk on the state
        // from before.
        hero.Loop.Module<WalkableGround>().Bake();

        var path = _home.Steer(1, aside, 3);

        // The far side of the obstacle is at 2.5 + 0.2 = 2.7, so beyond 4 he is clearly past it.
        Assert.Equal(passes, path[^1].X > 4);
    }

    /// <param name="passes">Whether the hero gets past the obstacles.</param>
    /// <param name="boxes">Position relative to the hero, and size, of each obstacle.</param>
    [Theory]
    // A fence with a crate in front of it, from both sides.
    [InlineData(1, 1, true, new float[] { 2, 2, 10, 0.2f, 3, 1.3f, 1.5f, 1.2f })]
    [InlineData(-1, 1, true, new float[] { -2, 2, 10, 0.2f, -3, 1.3f, 1.5f, 1.2f })]
    // A fence whose posts stand out.
    [InlineData(0.5f, 1, true, new float[] { 2, 2, 10, 0.2f, 2, 2, 0.3f, 0.8f, 4, 2, 0.3f, 0.8f, 6, 2, 0.3f, 0.8f })]
    // A gap that is too narrow, head-on and at an angle.
    [InlineData(1, 0, false, new float[] { 2, 5.3f, 0.4f, 10, 2, -5.3f, 0.4f, 10 })]
    [InlineData(1, 0.3f, false, new float[] { 2, 5.3f, 0.4f, 10, 2, -5.3f, 0.4f, 10 })]
    // A yard.
    [InlineData(1, 1, false, new float[] { 3, 0, 0.4f, 10, 0, 3, 10, 0.4f })]
    public void The_hero_slides_around_small_corners_without_turning_back(float x, float z, bool passes, float[] boxes)
    {
        var hero = _home.HeroAt(0, -12);
        // Four numbers make one box: its x and z relative to the hero, then its size along x and
        // z. In the rows with the gap, boxes 10 long are centred 5.3 to either side, so their ends
        // are 0.3 from his line and leave 0.6 between them.
        foreach (var box in boxes.Chunk(4))
            Put(new NavigationObstacle { Size = new Vector2(box[2], box[3]) }, box[0], box[1] - 12);
        hero.Loop.Module<WalkableGround>().Bake();

        foreach (var framesPerSecond in (ReadOnlySpan<int>)[30, 60, 144])
        {
            // Each frame rate starts from the same place and after a short rest, so the runs can
            // be compared.
            hero.Transform.Position = new Vector3(0, 0, -12);
            _home.Play(0.1);

            var path = _home.Steer(x, z, 3, framesPerSecond);

            // Steps of zero length have no direction, so an angle to them would be meaningless.
            var steps = Steps(path).Where(static step => step != default).ToList();
            Assert.All(steps, step => Assert.InRange(Flat(step).Length(), 0, hero.SpeedMove / 30 * 1.15f));

            // Around a post, he turns by little more than a right angle.
            Assert.All(steps.Zip(steps.Skip(1)), static pair => Assert.InRange(Turning.Angle(pair.First, pair.Second), 0, 110));
            // Counts only the distance covered in the direction of the stick. Sliding sideways
            // along a fence adds little to it.
            var progress = Vector2.Dot(Flat(path[^1] - path[0]), Vector2.Normalize(new Vector2(x, z)));
            Assert.True(progress > 6 == passes,
                $"At {framesPerSecond} frames per second, he got {progress:0.0} far, to {path[^1] - path[0]:0.0}");
        }
    }

    /// <summary>A house is built around the hero. Once it is gone, nothing blocks his path.</summary>
    [Fact]
    public void The_hero_steps_out_of_a_building_that_appears_around_him_and_is_free_when_it_is_gone()
    {
        var hero = _home.HeroAt(0, -12);
        var ground = hero.Loop.Module<WalkableGround>();
        // The house reaches from -1.5 to 2.5 along x and 4.5 to either side along z. West is the
        // nearest way out, which is why he is expected below -1.5.
        var house = Put(new NavigationObstacle { Size = new Vector2(4, 9) }, 0.5f, -12);
        // Only asks for new ground. The second of play that follows gives the world time to renew
        // it and to move the hero out.
        ground.RequestUpdate();
        _home.Play(1);
        var position = hero.Transform.Position;
        Assert.True(ground.IsOnGround(position) && position.X < -1.5f, $"He stands at {position}");

        house.Destroy();
        // No update is requested after the house is destroyed, so its removal alone has to free
        // the ground. Reaching 4 takes him across where it stood.
        Assert.True(_home.Steer(1, 0, 2)[^1].X > 4, "It still bars his way");
    }

    private SceneObject Put(NavigationObstacle obstacle, float x, float z) => _home.Hero.Object.Stage.Add(
        new SceneObject("Thing") { Transform = { LocalPosition = new Vector3(x, 0, z) }, Components = { obstacle } });

    [Fact]
    public void The_hero_takes_damage_heals_after_a_while_and_can_be_defeated()
    {
        var hero = _home.HeroAt(0, -12);
        hero.ApplyDamage(new(100, Damaging: null), isBaseTarget: true);
        Assert.Equal(hero.MaxHealth - 100, hero.Health.Value);

        // After 2.5 seconds nothing has healed yet, and after 14 in all he is back at full health.
        // Healing thus starts after a delay.
        _home.Play(2.5);
        Assert.Equal(hero.MaxHealth - 100, hero.Health.Value);

        _home.Play(11.5);
        Assert.Equal(hero.MaxHealth, hero.Health.Value);

        hero.ApplyDamage(new(hero.MaxHealth, Damaging: null), isBaseTarget: true);
        // Deadly damage doesn't take effect within the call. The death is dealt with in the
        // following frames, after which the hero no longer exists.
        Assert.False(hero.IsDeath);

        _home.Play(0.1);
        Assert.False(hero.Exists());
    }

    private static Vector2 Flat(Vector3 step) => new(step.X, step.Z);

    /// <summary>
    /// Pairs each position with the next, so n positions give n - 1 steps, and a single one gives
    /// none.
    /// </summary>
    private static IEnumerable<Vector3> Steps(List<Vector3> path) => path.Zip(path.Skip(1), static (from, to) => to - from);
}
