namespace Engine.Tests.Navigation;

public sealed class AgentTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public AgentTests()
    {
        _loop.Stage.Add(new SceneObject("island")
        {
            Components = { new NavigationSurface(new GroundShapes().Box(0, 0, 40, 40).Disc(60, 0, 5)) },
        });
        _loop.Stage.Add(new SceneObject("house")
        {
            Components = { new NavigationObstacle { Size = new Vector2(4, 16) } },
        });
        _loop.Module<WalkableGround>().Bake();
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void An_agent_walks_round_a_house_at_its_speed_and_stops_short_of_its_goal()
    {
        var agent = Agent(-10, 0);
        agent.StoppingDistance = 2;
        Assert.True(agent.SetDestination(new Vector3(10, 0, 0)));
        _loop.RunVirtual(1);
        Assert.InRange(Walked(agent, seconds: 1), 3.9f, 4.01f);
        Assert.Equal(4, agent.Velocity.Length(), 2);

        _loop.RunVirtual(8);
        Assert.InRange(Vector3.Distance(agent.Transform.Position, new Vector3(10, 0, 0)), 1.9f, 2.1f);
        Assert.Equal(0, Walked(agent, seconds: 1), 3);
        Assert.InRange(agent.RemainingDistance, 1.9f, 2.1f);
    }

    [Fact]
    public void Stopping_keeps_the_way_and_resetting_forgets_it()
    {
        var agent = Agent(-10, 0);
        agent.SetDestination(new Vector3(-10, 0, 10));
        _loop.RunVirtual(0.5);
        agent.IsStopped = true;
        _loop.RunVirtual(0.1);
        Assert.Equal(0, Walked(agent, seconds: 1), 3);
        agent.IsStopped = false;
        Assert.InRange(Walked(agent, seconds: 1), 3.8f, 4.1f);
        agent.ResetPath();
        _loop.RunVirtual(0.1);
        Assert.Equal(0, Walked(agent, seconds: 1), 3);
        Assert.False(agent.HasPath);
    }

    [Theory]
    [InlineData("goal in the sea")]
    [InlineData("agent in the sea")]
    [InlineData("agent switched off")]
    [InlineData("no ground")]
    public void Impossible_destinations_are_refused_and_do_not_move_the_agent(string trouble)
    {
        var agent = Agent(trouble == "agent in the sea" ? -30 : -10, 0);
        agent.Enabled = trouble != "agent switched off";
        if (trouble == "no ground")
        {
            _loop.Stage.FindObject("island")!.DestroyNow();
            _loop.Module<WalkableGround>().Bake();
        }

        Assert.False(agent.SetDestination(new Vector3(trouble == "goal in the sea" ? -35 : -5, 0, 0)));
        agent.ResetPath();
        agent.Velocity = Vector3.Zero;
        Assert.Equal(0, Walked(agent, seconds: 1));
    }

    [Fact]
    public void A_goal_on_another_island_is_approached_as_far_as_the_ground_goes()
    {
        var agent = Agent(5, 0);
        Assert.True(agent.SetDestination(new Vector3(60, 0, 0)));
        _loop.RunVirtual(6);
        Assert.Equal(PathStatus.Partial, agent.Path.Status);
        Assert.InRange(agent.Transform.Position.X, 19, 19.7f);
    }

    [Fact]
    public void Others_may_put_the_agent_somewhere_else_on_its_way()
    {
        var agent = Agent(-10, 0);
        agent.SetDestination(new Vector3(-10, 0, 10));
        _loop.RunVirtual(0.5);
        agent.Transform.Position = new Vector3(10, 0, 0);
        _loop.RunVirtual(9);
        Assert.InRange(Vector3.Distance(agent.Transform.Position, new Vector3(-10, 0, 10)), 0, 0.1f);
    }

    [Fact]
    public void A_house_built_across_the_way_is_walked_round()
    {
        var agent = Agent(-15, -10);
        agent.SetDestination(new Vector3(-15, 0, 10));
        _loop.RunVirtual(0.5);
        _loop.Stage.Add(new SceneObject("new house")
        {
            Transform = { LocalPosition = new Vector3(-15, 0, 0) },
            Components = { new NavigationObstacle { Size = new Vector2(6, 4) } },
        });
        _loop.Module<WalkableGround>().RequestUpdate();
        var ground = _loop.Module<WalkableGround>();
        for (var i = 0; i < 200; i++)
        {
            _loop.RunFrame(1 / 30.0);
            Assert.True(ground.IsOnGround(agent.Transform.Position));
        }

        Assert.InRange(Vector3.Distance(agent.Transform.Position, new Vector3(-15, 0, 10)), 0, 0.1f);
    }

    [Fact]
    public void A_new_goal_is_not_forgotten_when_the_ground_changes_in_that_moment()
    {
        var agent = Agent(-10, 0);
        agent.SetDestination(new Vector3(-10, 0, 5));
        _loop.RunVirtual(0.1);
        agent.SetDestination(new Vector3(10, 0, 0));
        Assert.True(agent.IsPathPending);
        _loop.Module<WalkableGround>().Bake();
        _loop.RunVirtual(10);
        Assert.InRange(Vector3.Distance(agent.Transform.Position, new Vector3(10, 0, 0)), 0, 0.1f);
    }

    [Fact]
    public void An_agent_walks_out_of_a_house_that_was_built_over_it()
    {
        var agent = Agent(-15, 0);
        _loop.Stage.Add(new SceneObject("new house")
        {
            Transform = { LocalPosition = new Vector3(-14.5f, 0, 0) },
            Components = { new NavigationObstacle { Size = new Vector2(5, 5) } },
        });
        _loop.Module<WalkableGround>().RequestUpdate();
        _loop.RunVirtual(0.1);
        Assert.False(agent.IsOnGround);
        Assert.True(agent.SetDestination(new Vector3(-8, 0, 0)));
        _loop.RunVirtual(5);
        Assert.InRange(Vector3.Distance(agent.Transform.Position, new Vector3(-8, 0, 0)), 0, 0.1f);
    }

    [Fact]
    public void A_crowd_that_wants_to_one_place_comes_to_rest_around_it()
    {
        var agents = Enumerable.Range(0, 20).Select(i => Agent(-18 + i % 5 * 2, -8 + i / 5 * 2)).ToList();
        agents.ForEach(agent => agent.SetDestination(new Vector3(-12, 0, 12)));
        _loop.RunVirtual(16);
        Assert.True(agents.Sum(agent => Walked(agent, seconds: 0.2)) < 0.1f);
        Assert.All(agents, agent =>
            Assert.InRange(Vector3.Distance(agent.Transform.Position, new Vector3(-12, 0, 12)), 0, 3));
    }

    [Fact]
    public void All_agents_reach_the_same_position_if_each_of_them_leaves_it_again()
    {
        var goal = new Vector3(-12, 0, 12);
        var first = Agent(goal.X, goal.Z);
        var agents = new[] { Agent(-12.5f, 15), Agent(-9, 11), Agent(-9, 14) }.ToList();
        agents.ForEach(agent => agent.SetDestination(goal));
        _loop.RunVirtual(4);
        first.SetDestination(new Vector3(-18, 0, -12));
        for (var second = 0.0; second < 12 && agents.Count > 0; second += 0.1)
        {
            _loop.RunVirtual(0.1);
            foreach (var there in agents.FindAll(agent => Vector3.Distance(agent.Transform.Position, goal) < 0.1f))
            {
                agents.Remove(there);
                there.SetDestination(new Vector3(-18, 0, -12));
            }
        }

        Assert.Empty(agents);
    }

    [Fact]
    public void Two_agents_get_past_each_other_where_there_is_only_space_for_one()
    {
        _loop.Stage.Add(new SceneObject("neighbour")
        {
            Transform = { LocalPosition = new Vector3(-4.9f, 0, 0) },
            Components = { new NavigationObstacle { Size = new Vector2(4, 16) } },
        });
        _loop.Module<WalkableGround>().Bake();
        var north = new Vector3(-2.5f, 0, 9);
        var south = new Vector3(-2.5f, 0, -9);
        var one = Agent(north.X, north.Z);
        var other = Agent(south.X, south.Z);
        one.SetDestination(south);
        other.SetDestination(north);
        _loop.RunVirtual(12);
        Assert.InRange(Vector3.Distance(one.Transform.Position, south), 0, 0.1f);
        Assert.InRange(Vector3.Distance(other.Transform.Position, north), 0, 0.1f);
    }

    [Theory]
    [InlineData(-2.5f, 9)]
    [InlineData(-1.5f, 8.5f)]
    public void An_agent_gets_past_someone_who_stands_at_the_corner_of_a_house(float x, float z)
    {
        Agent(x, z).AvoidsOthers = false;
        var agent = Agent(-4, 2);
        var goal = new Vector3(4, 0, 2);
        agent.SetDestination(goal);
        _loop.RunVirtual(12);
        Assert.InRange(Vector3.Distance(goal, agent.Transform.Position), 0, 0.1f);
    }

    [Fact]
    public void An_agent_leaves_a_corner_between_houses_by_a_path_that_is_hardly_wide_enough()
    {
        foreach (var (x, z, width, depth) in new[]
            { (-10, -2.4f, 6, 4), (-11.5f, 1.42f, 1.8f, 2), (-8.5f, 1.42f, 1.8f, 2) })
        {
            _loop.Stage.Add(new SceneObject("neighbour")
            {
                Transform = { LocalPosition = new Vector3(x, 0, z) },
                Components = { new NavigationObstacle { Size = new Vector2(width, depth) } },
            });
        }

        _loop.Module<WalkableGround>().Bake();
        var agent = Agent(-9.8f, 0.5f);
        var goal = new Vector3(-5.5f, 0, -1);
        agent.SetDestination(goal);
        _loop.RunVirtual(6);
        Assert.InRange(Vector3.Distance(goal, agent.Transform.Position), 0, 0.1f);
    }

    [Fact]
    public void An_agent_is_never_pushed_across_a_wall_to_where_no_path_leads()
    {
        _loop.Stage.Add(new SceneObject("wall")
        {
            Transform = { LocalPosition = new Vector3(17, 0, 0) },
            Components = { new NavigationObstacle { Size = new Vector2(0.1f, 40) } },
        });
        _loop.Module<WalkableGround>().Bake();
        var pushed = Agent(16.5f, 0);
        var bully = Agent(16.4f, 0);
        pushed.Radius = 0.8f;
        bully.Radius = 0.8f;
        bully.AvoidsOthers = false;
        _loop.RunVirtual(1);
        Assert.InRange(pushed.Transform.Position.X, 15, 17);
    }

    [Fact]
    public void Units_stand_in_their_formation_without_being_pushed_by_it()
    {
        var formation = Agent(-10, 0);
        formation.Radius = 2;
        formation.Areas = WalkableGround.AreaMask("WalkableFormation");
        var place = formation.Object.Add(new SceneObject("place") { Transform = { LocalPosition = Vector3.UnitX } });
        var soldier = Agent(-9, 0);
        formation.SetDestination(new Vector3(-10, 0, 10));
        for (var frame = 0; frame < 90; frame++)
        {
            soldier.SetDestination(place.Transform.Position);
            _loop.RunFrame(1 / 30.0);
        }

        Assert.Equal(10, formation.Transform.Position.Z, 1);
        Assert.InRange(Vector3.Distance(soldier.Transform.Position, place.Transform.Position), 0, 0.1f);
    }

    [Fact]
    public void A_squad_in_close_ranks_comes_to_rest_at_every_frame_length_even_if_someone_stands_in_them()
    {
        var places = Enumerable.Range(0, 9).Select(static i => new Vector3(-12 + i % 3 * 0.7f, 0, i / 3 * 0.7f)).ToList();
        var agents = places.ConvertAll(place => Agent(place.X, place.Z));
        Agent(-12.3f, -0.3f).AvoidsOthers = false;
        Run(seconds: 3);
        var rest = agents.ConvertAll(static agent => agent.Transform.Position);
        Run(seconds: 3);
        Assert.Equal(rest, agents.ConvertAll(static agent => agent.Transform.Position));
        Assert.Equal(places[1..], rest[1..]);

        void Run(double seconds)
        {
            for (var end = _loop.Clock.Time + seconds; _loop.Clock.Time < end;)
            {
                for (var i = 0; i < agents.Count; i++)
                    agents[i].SetDestination(places[i]);
                _loop.RunFrame(_loop.Clock.Frame % 3 == 0 ? 1 / 30.0 : 1 / 144.0);
            }
        }
    }

    [Fact]
    public void Agents_who_meet_step_aside_and_both_arrive()
    {
        var agents = Enumerable.Range(0, 12).Select(i =>
        {
            var angle = i * MathF.Tau / 12;
            return Agent(-11 + 7 * MathF.Cos(angle), 7 * MathF.Sin(angle));
        }).ToList();
        var goals = agents.ConvertAll(agent => new Vector3(-22, 0, 0) - agent.Transform.Position);
        for (var i = 0; i < agents.Count; i++)
            Assert.True(agents[i].SetDestination(goals[i]));
        var closest = float.MaxValue;
        for (var frame = 0; frame < 300; frame++)
        {
            _loop.RunFrame(1 / 30.0);
            foreach (var one in agents)
            {
                foreach (var other in agents.Where(other => other != one))
                    closest = Math.Min(closest, Vector3.Distance(one.Transform.Position, other.Transform.Position));
            }
        }

        Assert.InRange(closest, 0.55f, 0.9f);
        for (var i = 0; i < agents.Count; i++)
            Assert.InRange(Vector3.Distance(agents[i].Transform.Position, goals[i]), 0, 0.2f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Agents_who_walk_side_by_side_do_not_tremble(int framesPerSecond)
    {
        var agents = Enumerable.Range(0, 4).Select(i => Agent(-17 + i % 2 * 0.9f, i / 2 * 0.9f)).ToList();
        agents.ForEach(static agent => agent.SetDestination(new Vector3(-5, 0, 0)));
        var turns = new float[agents.Count];
        var angles = agents.ConvertAll(Angle);
        var trembles = 0;
        for (var frame = 0; frame < 2 * framesPerSecond; frame++)
        {
            _loop.RunFrame(1.0 / framesPerSecond);
            for (var i = 0; i < agents.Count; i++)
            {
                var turn = MathF.IEEERemainder(Angle(agents[i]) - angles[i], 360);
                trembles += turn * turns[i] < -4 ? 1 : 0;
                turns[i] = turn;
                angles[i] = Angle(agents[i]);
            }
        }

        Assert.Equal(0, trembles);

        static float Angle(NavigationAgent agent) => agent.Transform.EulerAngles.Y;
    }

    [Fact]
    public void The_less_important_one_makes_room()
    {
        var important = Agent(-15, 0);
        var humble = Agent(-10, 0.1f);
        important.AvoidancePriority = 30;
        humble.AvoidancePriority = 70;
        important.SetDestination(new Vector3(-5, 0, 0));
        humble.SetDestination(new Vector3(-17, 0, 0.1f));
        var strayed = 0f;
        var made = 0f;
        for (var frame = 0; frame < 60; frame++)
        {
            _loop.RunFrame(1 / 30.0);
            strayed = Math.Max(strayed, Math.Abs(important.Transform.Position.Z));
            made = Math.Max(made, Math.Abs(humble.Transform.Position.Z - 0.1f));
        }

        Assert.True(made > 2 * strayed, $"{made} and {strayed}");
    }

    [Fact]
    public void An_agent_that_wants_the_position_of_a_parked_one_waits_beside_it()
    {
        var parked = Agent(-10, 0);
        var guest = Agent(-15, 0.1f);
        parked.IsParked = true;
        var place = parked.Transform.Position;
        guest.SetDestination(place);
        _loop.RunVirtual(4);

        Assert.Equal(place, parked.Transform.Position);
        Assert.InRange(Vector3.Distance(place, guest.Transform.Position), 0.5f, 0.9f);
        Assert.True(guest.IsCrowdedOut);
    }

    [Fact]
    public void An_agent_gets_through_between_parked_ones_to_its_goal()
    {
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            Agent(-12 + 1.6f * sin, 1.6f * cos).IsParked = true;
        }

        var guest = Agent(-17, 0.1f);
        guest.SetDestination(new Vector3(-12, 0, 0));
        _loop.RunVirtual(6);
        Assert.InRange(Vector3.Distance(new Vector3(-12, 0, 0), guest.Transform.Position), 0, 0.1f);
    }

    [Theory]
    [InlineData(8, 1.1f, 9)]
    [InlineData(0, 0, 0.1f)]
    public void Spared_ground_is_left_free_by_those_who_only_pass(float goal, float nearest, float farthest)
    {
        _loop.Stage.Add(new SceneObject("sign")
        {
            Transform = { LocalPosition = new Vector3(-10, 0, 0) },
            Components = { new AvoidedArea { Radius = 1.1f } },
        });
        var agent = Agent(-10.2f, -8);
        agent.SetDestination(new Vector3(-10, 0, goal));
        var closest = float.MaxValue;
        for (var frame = 0; frame < 180; frame++)
        {
            _loop.RunFrame(1 / 30.0);
            closest = Math.Min(closest, Vector3.Distance(agent.Transform.Position, new Vector3(-10, 0, 0)));
        }

        Assert.InRange(closest, nearest, farthest);
        Assert.InRange(Vector3.Distance(agent.Transform.Position, new Vector3(-10, 0, goal)), 0, 0.1f);
    }

    private float Walked(NavigationAgent agent, double seconds)
    {
        var from = agent.Transform.Position;
        _loop.RunVirtual(seconds);
        return Vector3.Distance(from, agent.Transform.Position);
    }

    private NavigationAgent Agent(float x, float z)
    {
        var agent = new NavigationAgent { Speed = 4 };
        _loop.Stage.Add(new SceneObject("agent")
        {
            Transform = { LocalPosition = new Vector3(x, 0, z) },
            Components = { agent },
        });
        return agent;
    }
}
