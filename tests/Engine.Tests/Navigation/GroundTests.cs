/*
 * Checks the walkable ground through a real game loop: nearest points, paths, path lengths, gaps,
 * pockets and updates. Each test puts islands and buildings on the loop's stage, bakes the ground
 * and then asks it questions. Later changes to the scene are followed by a requested update, and
 * the loop must run before its result is checked. Many expected numbers rest on the 0.4 units that
 * a single unit keeps from shores and walls.
 */
namespace Engine.Tests.Navigation;

public sealed class GroundTests : IDisposable
{
    private static readonly int Walkable = WalkableGround.AreaMask("Walkable");
    private static readonly int Formation = WalkableGround.AreaMask("WalkableFormation");

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    /// <summary>
    /// Filled by FindPath, so its corners and length are those of the latest search.
    /// </summary>
    private readonly NavigationPath _path = new();

    private WalkableGround Ground => _loop.Module<WalkableGround>();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_unit_that_walks_against_a_slanting_wall_slides_along_it_evenly()
    {
        AddIsland(new GroundShapes().Box(0, 0, 40, 40));
        AddBuilding(0, 0, 20, 4, turn: 30);
        Ground.Bake();
        // The wall's long side after a clockwise turn of 30 degrees, about (0.87, 0, -0.5). The
        // walker moves towards +Z, so it slides the opposite way, along -alongWall.
        var alongWall = new Vector3(MathF.Cos(MathF.PI / 6), 0, -MathF.Sin(MathF.PI / 6));
        var acrossWall = new Vector3(alongWall.Z, 0, -alongWall.X);
        // With the clearance of 0.4, the wall begins at z = -2.4 / cos 30°, about -2.77, for x =
        // 0. The walk therefore starts just outside it.
        var position = new Vector3(0, 0, -2.8f);

        for (var i = 0; i < 60; i++)
        {
            // The unit walks straight towards the wall.
            Assert.True(Ground.TryFindNearest(position + new Vector3(0, 0, 0.1f), 0.5f, Walkable, out var next));

            // In the first steps, it reaches the wall.
            if (i > 5)
            {
                // Of each step of 0.1 towards +Z, the part along the wall is 0.1 * sin 30° = 0.05.
                // In 60 steps the unit slides about 3 units, so it doesn't come to the wall's end,
                // which is 10 from its middle.
                Assert.Equal(0.05f, Vector3.Dot(next - position, -alongWall), 3);
                Assert.Equal(0, Vector3.Dot(next - position, acrossWall), 3);
            }

            position = next;
        }
    }

    [Fact]
    public void A_round_shore_is_followed_without_steps()
    {
        AddIsland(new GroundShapes().Disc(0, 0, 10));
        Ground.Bake();

        // Steps of 0.01 radians are 0.1 units on this shore, fine enough to show corners in the
        // outline.
        for (var angle = 0f; angle < MathF.Tau; angle += 0.01f)
        {
            var outward = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle));
            // The point on the shore is 0.4 from the walkable edge at radius 9.6, so a search
            // range of 0.5 just reaches it.
            Assert.True(Ground.TryFindNearest(outward * 10, 0.5f, Walkable, out var found));
            Assert.InRange(found.Length(), 9.57f, 9.61f);
            // The length alone would also accept a point that is displaced sideways along the
            // shore. This limits the displacement to 0.05.
            Assert.InRange(Vector3.Distance(found, outward * 9.6f), 0, 0.05f);
        }
    }

    [Fact]
    public void Ways_lead_round_buildings_by_the_shortest_corners()
    {
        AddIsland(new GroundShapes().Box(0, 0, 40, 40));
        AddBuilding(0, 0, 4, 20);
        Ground.Bake();
        var from = new Vector3(-10, 0, 0);
        var to = new Vector3(10, 0, 1);

        Assert.Equal(PathStatus.Complete, Ground.FindPath(from, to, Walkable, _path));

        // The shortest path leads around the two corners at (2, 10), at a distance of 0.4.
        var shortest = 2 * MathF.Sqrt(8 * 8 + 10 * 10) + 4;
        // Each slanting part is √(8² + 10²), about 12.8, and the way along the building's end is
        // 4, so the shortest length is about 29.6.
        Assert.InRange(_path.Length, shortest - 1, shortest + 0.5f);
        // PathLength needn't match the found path exactly, but may differ from it by 4 percent at
        // most.
        Assert.InRange(Ground.PathLength(from, to, Walkable), _path.Length * 0.96f, _path.Length * 1.04f);
        Assert.InRange(_path.Corners.Count, 4, 7);
    }

    [Fact]
    public void Formations_need_wider_gaps_than_units()
    {
        AddIsland(new GroundShapes().Box(0, 0, 40, 20));
        // The buildings cover z = 0.8 to 10.8 and -10.8 to -0.8. This leaves a gap of 1.6 between
        // them and no way round them, as the island ends at z = 10 and -10.
        AddBuilding(0, 5.8f, 2, 10);
        AddBuilding(0, -5.8f, 2, 10);
        Ground.Bake();
        var from = new Vector3(-10, 0, 0);
        var to = new Vector3(10, 0, 0);

        // The gap leaves 0.8 on either side of its middle, enough for the 0.4 of a unit but not
        // for a formation.
        Assert.True(Ground.HasPath(from, to, Walkable));
        Assert.False(Ground.HasPath(from, to, Formation));
        // Without a mask, the way for units counts too.
        Assert.True(Ground.HasPath(from, to));
    }

    [Fact]
    public void A_goal_on_an_island_of_its_own_is_approached_but_never_reached()
    {
        AddIsland(new GroundShapes().Box(0, 0, 20, 20).Disc(30, 0, 5));
        Ground.Bake();
        var from = new Vector3(-5, 0, 0);
        var to = new Vector3(30, 0, 0);

        Assert.False(Ground.HasPath(from, to, Walkable));
        Assert.Equal(PathStatus.Partial, Ground.FindPath(from, to, Walkable, _path));
        // The path ends on the near island, at the walkable edge closest to the goal: its shore at
        // x = 10, less 0.4.
        Assert.InRange(Vector3.Distance(_path.Corners[^1], new Vector3(9.6f, 0, 0)), 0, 0.4f);
        // The length is that of the approach, 9.6 + 5 = 14.6, and not the value for no path at
        // all.
        Assert.InRange(Ground.PathLength(from, to, Walkable), 14, 15);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(8, true)]
    public void Units_cannot_step_across_a_gap_except_out_of_a_pocket(float radius, bool isClosedBack)
    {
        AddIsland(new GroundShapes().Box(0, 0, 20, 20).Disc(30, 0, radius));
        Ground.Bake();
        var from = new Vector3(-5, 0, 0);
        var to = new Vector3(30, 0, 0);

        Assert.True(Ground.IsAcrossGap(from, to, Walkable));
        // The way back differs by the size of the disc: one of radius 2 is a pocket that a unit
        // may step out of, while one of radius 8 holds it.
        Assert.Equal(isClosedBack, Ground.IsAcrossGap(to, from, Walkable));
    }

    [Fact]
    public void A_small_area_from_which_no_path_leads_is_a_pocket()
    {
        // The three areas don't touch. The discs end at x = 35 and begin at x = 38.5, so each is
        // judged by its own size.
        AddIsland(new GroundShapes().Box(0, 0, 20, 20).Disc(30, 0, 5).Disc(40, 0, 1.5f));
        Ground.Bake();

        Assert.False(Ground.IsPocket(Vector3.Zero, Walkable));
        Assert.False(Ground.IsPocket(new Vector3(30, 0, 0), Walkable));
        Assert.True(Ground.IsPocket(new Vector3(40, 0, 0), Walkable));
    }

    [Fact]
    public void Trees_and_buildings_are_goals_although_units_cannot_stand_in_them()
    {
        AddIsland(new GroundShapes().Box(0, 0, 40, 40));
        AddBuilding(5, 0, 6, 6);
        Ground.Bake();
        var from = new Vector3(-5, 0, 0);
        var building = new Vector3(5, 0, 0);
        // Lies 6 units off the shore, with no obstacle there that could be the goal.
        var sea = new Vector3(26, 0, 0);

        Assert.True(Ground.HasPath(from, building, Walkable));
        Assert.False(Ground.HasPath(from, sea, Walkable));
        // The building's near side is at x = 2, which is 7 from the start. A formation stops
        // farther from it than the 0.4 of a unit, hence less than 6.6.
        Assert.InRange(Ground.PathLength(from, building, Formation), 5.5f, 6.5f);
    }

    [Theory]
    [InlineData(0, 15, 8, 4)]
    [InlineData(0, -15, 8, 4)]
    [InlineData(15, 0, 8, 4)]
    [InlineData(15, 0, 2, 2)]
    [InlineData(-15, 0, 2, 2)]
    public void A_building_is_reached_at_the_side_from_which_the_unit_comes(float x, float z, float width, float depth)
    {
        AddIsland(new GroundShapes().Box(0, 0, 40, 40));
        AddBuilding(0, 0, width, depth);
        Ground.Bake();
        var from = new Vector3(x, 0, z);
        // Each start is 15 from the building's centre. Taking off 0.4 and half the depth gives
        // 12.6 for a depth of 4 and 13.6 for a depth of 2.
        var straight = 14.6f - depth / 2;

        Assert.InRange(Ground.PathLength(from, Vector3.Zero, Walkable), straight - 0.5f, straight + 0.7f);

        Ground.FindPath(from, Vector3.Zero, Walkable, _path);
        // An end on the far side would be more than 15 from the start, so this proves that the
        // path stops on the near side.
        Assert.InRange(Vector3.Distance(_path.Corners[^1], from), 10, 14);
    }

    [Fact]
    public void Many_requests_of_a_frame_are_one_update_and_each_hears_of_it_once()
    {
        AddIsland(new GroundShapes().Box(0, 0, 40, 40));
        Ground.Bake();
        var version = Ground.Version;
        var heard = new List<string>();

        AddBuilding(0, 0, 4, 4);
        Ground.RequestUpdate(() => heard.Add("first"));
        // Disposing what RequestUpdate returns withdraws the callback, but not the other requests.
        Ground.RequestUpdate(() => heard.Add("dropped")).Dispose();
        Ground.RequestUpdate(() => heard.Add("last"));
        // Nothing is updated within the request itself. The callbacks wait for the loop.
        Assert.Empty(heard);

        _loop.RunVirtual(0.2);
        Assert.Equal(version + 1, Ground.Version);
        Assert.Equal(["first", "last"], heard);
        Assert.False(Ground.IsOnGround(Vector3.Zero));

        // With nothing changed since the last update, the callback still comes, but the version
        // stays. Whoever waits for an answer therefore gets one.
        Ground.RequestUpdate(() => heard.Add("nothing new"));
        _loop.RunVirtual(0.2);
        Assert.Equal("nothing new", heard[^1]);
        Assert.Equal(version + 1, Ground.Version);
        // Three in all shows that the earlier callbacks weren't called a second time.
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void After_any_changes_the_ground_is_as_if_baked_anew()
    {
        AddIsland(new GroundShapes().Disc(0, 0, 18).DiscHole(6, 6, 2));
        // The fixed seed makes every run build and move the same things. A changed order of the
        // calls to random changes the whole scene.
        var random = new Random(7);
        var buildings = Enumerable.Range(0, 12).Select(i => AddBuilding(random.Next(-14, 14), random.Next(-14, 14),
            random.Next(1, 5), random.Next(1, 5), random.Next(360))).ToList();
        Ground.Bake();
        var from = new Vector3(-16, 0, 0);
        var to = new Vector3(16, 0, 0);

        for (var round = 0; round < 10; round++)
        {
            foreach (var building in buildings.Where(_ => random.Next(3) == 0))
            {
                // A building that is switched is also moved, so updates have to clear the old
                // place as well as fill the new one.
                building.Active = !building.Active;
                building.Transform.Position = new Vector3(random.Next(-14, 14), 0, random.Next(-14, 14));
            }

            Ground.RequestUpdate();
            // A full second lets the path lengths be renewed too. Measured earlier, they could
            // still be the old ones.
            _loop.RunVirtual(1);
            var updated = Measure();
            // The full bake of the same scene gives the expected values, which must match the
            // update's to the last printed digit.
            Ground.Bake();
            Assert.Equal(Measure(), updated);
        }

        string Measure()
        {
            // Spreads 37 points over the island. The remainder keeps the sign of x, so z runs from
            // -17 to 17, as in x = -5, which gives -35 % 18 = -17.
            var nearest = Enumerable.Range(-18, 37).Select(x =>
                Ground.TryFindNearest(new Vector3(x, 0, x * 7 % 18), 10, Formation, out var found) ? found : default);
            return $"{Ground.HasPath(from, to, Formation)} {Ground.PathLength(from, to, Walkable)} "
                + string.Join(" ", nearest);
        }
    }

    [Fact]
    public void A_bridge_joins_what_the_water_parts_for_as_long_as_it_stands()
    {
        AddIsland(new GroundShapes().Box(-10, 0, 16, 16));
        AddIsland(new GroundShapes().Box(10, 0, 16, 16));
        // The islands leave water from x = -2 to 2. The bridge covers -3 to 3 and so overlaps each
        // by 1.
        var bridge = AddIsland(new GroundShapes(height: 1).Box(0, 0, 6, 3));
        Ground.Bake();
        // The bridge is only 1.5 wide to either side of z = 0, so at z = 5 the path has to turn
        // aside to use it.
        var from = new Vector3(-10, 0, 5);
        var to = new Vector3(10, 0, 5);

        Assert.True(Ground.HasPath(from, to, Walkable));
        Assert.Equal(1, Ground.HeightAt(Vector3.Zero));

        bridge.Active = false;
        Ground.RequestUpdate();
        _loop.RunVirtual(0.1);
        Assert.False(Ground.HasPath(from, to, Walkable));
    }

    [Fact]
    public void Old_path_lengths_answer_until_the_new_ones_are_measured()
    {
        AddIsland(new GroundShapes().Box(0, 0, 100, 100));
        var wall = AddBuilding(0, 0, 2, 80);
        Ground.Bake();
        var from = new Vector3(-10, 0, 0);
        var to = new Vector3(10, 0, 0);
        // Round the wall's end at z = 40 the way is about 84, far from the straight 20, so old and
        // new lengths can't be confused.
        var lengthAroundWall = Ground.PathLength(from, to, Walkable);

        wall.Active = false;
        Ground.RequestUpdate();
        // One frame is enough to update the ground, but not to measure all lengths again.
        _loop.RunFrame(1 / 30.0);
        Assert.True(Ground.IsRenewingLengths);
        Assert.Equal(lengthAroundWall, Ground.PathLength(from, to, Walkable));

        _loop.RunVirtual(1);
        Assert.False(Ground.IsRenewingLengths);
        Assert.InRange(Ground.PathLength(from, to, Walkable), 19.5f, 20.5f);
    }

    [Fact]
    public void Without_ground_every_question_has_its_answer()
    {
        AddBuilding(0, 0, 4, 4);
        var isUpdated = false;
        Ground.Bake();
        // The callback has to come even though there is nothing to bake, or whoever waits for it
        // would wait for ever.
        Ground.RequestUpdate(() => isUpdated = true);
        _loop.RunVirtual(0.1);

        Assert.True(isUpdated);
        Assert.False(Ground.IsBaked);
        Assert.False(Ground.TryFindNearest(Vector3.One, 10, WalkableGround.AllAreas, out var same));
        // A failed search hands back the point that was asked for.
        Assert.Equal(Vector3.One, same);
        Assert.False(Ground.HasPath(default, Vector3.One));
        Assert.Equal(float.MaxValue, Ground.PathLength(default, Vector3.One));
        Assert.Equal(PathStatus.None, Ground.FindPath(default, Vector3.One, Walkable, _path));
    }

    /// <summary>
    /// Returns the object, so that a test can switch it off later. Call Bake or RequestUpdate
    /// afterwards to bring the change into the ground.
    /// </summary>
    private SceneObject AddIsland(IGround ground) =>
        _loop.Stage.Add(new SceneObject("island") { Components = { new NavigationSurface(ground) } });

    /// <summary>
    /// The turn is in degrees about the vertical axis, and the width runs along X before turning.
    /// </summary>
    private SceneObject AddBuilding(float x, float z, float width, float depth, float turn = 0) =>
        _loop.Stage.Add(new SceneObject("building")
        {
            Transform = { LocalPosition = new Vector3(x, 0, z), LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { new NavigationObstacle { Size = new Vector2(width, depth) } },
        });
}
