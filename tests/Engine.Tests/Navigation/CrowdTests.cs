/*
 * Checks how agents deal with each other in crowds, lanes, formations and ranks. The tests give
 * several agents goals that bring them into conflict, run virtual time, and check where they end
 * up, how close they came or how they turned. Agents with AvoidsOthers switched off don't give
 * way, and so serve as bodies in the way. Tests that watch the walk itself, and not just its end,
 * run single frames.
 */
namespace Engine.Tests.Navigation;

/// <summary>Agents who are in each other's way.</summary>
public sealed class CrowdTests : AgentIsland
{
    [Fact]
    public void A_crowd_that_wants_to_one_place_comes_to_rest_around_it()
    {
        var agents = Enumerable.Range(0, 20).Select(i => AddAgent(-18 + i % 5 * 2, -8 + i / 5 * 2)).ToList();
        var goal = new Vector3(-12, 0, 12);

        agents.ForEach(agent => agent.SetDestination(goal));
        Loop.RunVirtual(16);

        // MeasureWalk runs the loop, so each agent is measured in a slot of its own, over 20 * 0.2
        // = 4 seconds in all.
        Assert.True(agents.Sum(agent => MeasureWalk(agent, seconds: 0.2)) < 0.1f);
        Assert.All(agents, agent => Assert.InRange(Vector3.Distance(agent.Transform.Position, goal), 0, 3));
    }

    [Fact]
    public void All_agents_reach_the_same_position_if_each_of_them_leaves_it_again()
    {
        var goal = new Vector3(-12, 0, 12);
        var elsewhere = new Vector3(-18, 0, -12);
        var first = AddAgent(goal.X, goal.Z);
        var waiting = new List<NavigationAgent> { AddAgent(-12.5f, 15), AddAgent(-9, 11), AddAgent(-9, 14) };
        waiting.ForEach(agent => agent.SetDestination(goal));
        // The first agent stands on the goal without a destination of its own, so the others have
        // to wait near it until it leaves.
        Loop.RunVirtual(4);

        first.SetDestination(elsewhere);
        for (var second = 0.0; second < 12 && waiting.Count > 0; second += 0.1)
        {
            Loop.RunVirtual(0.1);
            // FindAll makes a new list, so agents can be removed from the waiting ones inside the
            // loop.
            foreach (var arrived in waiting.FindAll(agent => Vector3.Distance(agent.Transform.Position, goal) < 0.1f))
            {
                waiting.Remove(arrived);
                arrived.SetDestination(elsewhere);
            }
        }

        Assert.Empty(waiting);
    }

    [Fact]
    public void Two_agents_get_past_each_other_where_there_is_only_space_for_one()
    {
        // Together with the house, whose wall is at x = -2, this leaves a lane 0.9 wide and 16
        // long, with one agent beyond each end.
        AddObstacle(-4.9f, 0, width: 4, depth: 16);
        Ground.Bake();
        var north = new Vector3(-2.5f, 0, 9);
        var south = new Vector3(-2.5f, 0, -9);
        var one = AddAgent(north.X, north.Z);
        var other = AddAgent(south.X, south.Z);

        one.SetDestination(south);
        other.SetDestination(north);
        Loop.RunVirtual(12);
        AssertIsAt(south, one);
        AssertIsAt(north, other);
    }

    [Theory]
    [InlineData(-2.5f, 9)]
    [InlineData(-1.5f, 8.5f)]
    public void An_agent_gets_past_someone_who_stands_at_the_corner_of_a_house(float x, float z)
    {
        // The shortest way from (-4, 2) to (4, 2) leads round the corner of the house at (-2, 8).
        // The agent there doesn't step aside, so the other has to get round both.
        AddAgent(x, z).AvoidsOthers = false;
        var agent = AddAgent(-4, 2);
        var goal = new Vector3(4, 0, 2);

        agent.SetDestination(goal);
        Loop.RunVirtual(12);
        AssertIsAt(goal, agent);
    }

    [Fact]
    public void An_agent_is_never_pushed_across_a_wall_to_where_no_path_leads()
    {
        AddObstacle(17, 0, width: 0.1f, depth: 40);
        Ground.Bake();
        var pushed = AddAgent(16.5f, 0);
        var bully = AddAgent(16.4f, 0);
        // Agents of radius 0.8 need 1.6 between them. The bully at 16.4 doesn't yield, so moving
        // straight away from it would take the other to 18, behind the wall at 17.
        pushed.Radius = 0.8f;
        bully.Radius = 0.8f;
        bully.AvoidsOthers = false;

        Loop.RunVirtual(1);
        Assert.InRange(pushed.Transform.Position.X, 15, 17);
    }

    [Fact]
    public void Units_stand_in_their_formation_without_being_pushed_by_it()
    {
        var formation = AddAgent(-10, 0);
        formation.Radius = 2;
        formation.Areas = WalkableGround.AreaMask("WalkableFormation");
        var place = formation.Object.Add(new SceneObject("place") { Transform = { LocalPosition = Vector3.UnitX } });
        // The soldier starts exactly on its place, which is 1 from the formation's centre and thus
        // well inside its radius of 2.
        var soldier = AddAgent(-9, 0);

        formation.SetDestination(new Vector3(-10, 0, 10));
        for (var frame = 0; frame < 90; frame++)
        {
            // The place moves along with the formation, so the destination is set anew in each
            // frame.
            soldier.SetDestination(place.Transform.Position);
            Loop.RunFrame(1 / 30.0);
        }

        Assert.Equal(10, formation.Transform.Position.Z, 1);
        AssertIsAt(place.Transform.Position, soldier);
    }

    [Fact]
    public void A_squad_in_close_ranks_comes_to_rest_at_every_frame_length_even_if_someone_stands_in_them()
    {
        var places = Enumerable.Range(0, 9).Select(static i => new Vector3(-12 + i % 3 * 0.7f, 0, i / 3 * 0.7f)).ToList();
        var agents = places.ConvertAll(place => AddAgent(place.X, place.Z));

        // This one stands in the place of the first.
        AddAgent(-12.3f, -0.3f).AvoidsOthers = false;

        Run(seconds: 3);
        var restingPositions = agents.ConvertAll(static agent => agent.Transform.Position);
        Run(seconds: 3);

        Assert.Equal(restingPositions, agents.ConvertAll(static agent => agent.Transform.Position));
        // The first place is only 0.42 from the agent who doesn't yield, so it is left out. The
        // others must be met exactly, without a tolerance.
        Assert.Equal(places[1..], restingPositions[1..]);

        void Run(double seconds)
        {
            var end = Loop.Clock.Time + seconds;
            while (Loop.Clock.Time < end)
            {
                for (var i = 0; i < agents.Count; i++)
                    agents[i].SetDestination(places[i]);
                // Every third frame is longer, so agents that rest at only one frame length would
                // move here.
                Loop.RunFrame(Loop.Clock.Frame % 3 == 0 ? 1 / 30.0 : 1 / 144.0);
            }
        }
    }

    [Fact]
    public void Agents_who_meet_step_aside_and_both_arrive()
    {
        var agents = Enumerable.Range(0, 12).Select(i =>
        {
            // The circle has the centre (-11, 0) and the radius 7. Twice the centre minus a
            // position gives the opposite point, so (-4, 0) leads to (-18, 0).
            var angle = i * MathF.Tau / 12;
            return AddAgent(-11 + 7 * MathF.Cos(angle), 7 * MathF.Sin(angle));
        }).ToList();

        // Each of them wants to the opposite side of the circle.
        var goals = agents.ConvertAll(agent => new Vector3(-22, 0, 0) - agent.Transform.Position);
        for (var i = 0; i < agents.Count; i++)
            Assert.True(agents[i].SetDestination(goals[i]));

        var closest = float.MaxValue;
        for (var frame = 0; frame < 300; frame++)
        {
            Loop.RunFrame(1 / 30.0);
            foreach (var one in agents)
            {
                foreach (var other in agents.Where(other => other != one))
                    closest = Math.Min(closest, Vector3.Distance(one.Transform.Position, other.Transform.Position));
            }
        }

        // All the straight ways cross in the centre. The upper limit makes sure that agents really
        // met, the lower one that they did not walk through each other.
        Assert.InRange(closest, 0.55f, 0.9f);

        for (var i = 0; i < agents.Count; i++)
            Assert.InRange(Vector3.Distance(agents[i].Transform.Position, goals[i]), 0, 0.2f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Agents_who_walk_side_by_side_do_not_tremble(int framesPerSecond)
    {
        var agents = Enumerable.Range(0, 4).Select(i => AddAgent(-17 + i % 2 * 0.9f, i / 2 * 0.9f)).ToList();
        agents.ForEach(static agent => agent.SetDestination(new Vector3(-5, 0, 0)));

        // An agent trembles if it turns to one side in a frame, and to the other in the next.
        var lastTurns = new float[agents.Count];
        var lastAngles = agents.ConvertAll(Angle);
        var trembles = 0;
        for (var frame = 0; frame < 2 * framesPerSecond; frame++)
        {
            Loop.RunFrame(1.0 / framesPerSecond);
            for (var i = 0; i < agents.Count; i++)
            {
                // The remainder lies between -180 and 180, so a turn from 359 to 1 degrees is 2
                // and not -358.
                var turn = MathF.IEEERemainder(Angle(agents[i]) - lastAngles[i], 360);
                // The product is below -4 only for opposite turns of some size: 3 and -2 count,
                // but 1.5 and -1.5 don't.
                if (turn * lastTurns[i] < -4)
                    trembles++;
                lastTurns[i] = turn;
                lastAngles[i] = Angle(agents[i]);
            }
        }

        Assert.Equal(0, trembles);

        static float Angle(NavigationAgent agent) => agent.Transform.EulerAngles.Y;
    }

    [Fact]
    public void The_less_important_one_makes_room()
    {
        var important = AddAgent(-15, 0);
        var humble = AddAgent(-10, 0.1f);
        // The lower number is the more important one, so the agent with 70 has to give way.
        important.AvoidancePriority = 30;
        humble.AvoidancePriority = 70;
        important.SetDestination(new Vector3(-5, 0, 0));
        humble.SetDestination(new Vector3(-17, 0, 0.1f));

        var importantDetour = 0f;
        var humbleDetour = 0f;
        for (var frame = 0; frame < 60; frame++)
        {
            Loop.RunFrame(1 / 30.0);
            importantDetour = Math.Max(importantDetour, Math.Abs(important.Transform.Position.Z));
            humbleDetour = Math.Max(humbleDetour, Math.Abs(humble.Transform.Position.Z - 0.1f));
        }

        Assert.True(humbleDetour > 2 * importantDetour, $"{humbleDetour} and {importantDetour}");
    }

    [Fact]
    public void An_agent_that_wants_the_position_of_a_parked_one_waits_beside_it()
    {
        var parked = AddAgent(-10, 0);
        var guest = AddAgent(-15, 0.1f);
        parked.IsParked = true;
        var position = parked.Transform.Position;

        guest.SetDestination(position);
        Loop.RunVirtual(4);

        Assert.Equal(position, parked.Transform.Position);
        Assert.InRange(Vector3.Distance(position, guest.Transform.Position), 0.5f, 0.9f);
        Assert.True(guest.IsCrowdedOut);
    }

    [Fact]
    public void An_agent_gets_through_between_parked_ones_to_its_goal()
    {
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            // Neighbours on this ring are 2 * 1.6 * sin(15°) = 0.83 apart. Between them the guest
            // is at most about 0.41 from one of the two, closer than the 0.5 it must keep from a
            // parked agent on its goal.
            AddAgent(-12 + 1.6f * sin, 1.6f * cos).IsParked = true;
        }

        var guest = AddAgent(-17, 0.1f);
        var goal = new Vector3(-12, 0, 0);
        guest.SetDestination(goal);
        Loop.RunVirtual(6);

        AssertIsAt(goal, guest);
    }
}
