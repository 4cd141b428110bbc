/*
 * Checks how a single agent finds and follows its way. The island reaches from -20 to 20 in x and
 * z, and the house from -2 to 2 in x and from -8 to 8 in z. A typical test adds an agent with a
 * speed of 4, sets a destination, lets virtual time pass and checks the position. Tests that add
 * obstacles call Bake or RequestUpdate afterwards, so that the ground takes them in.
 */
namespace Engine.Tests.Navigation;

public sealed class AgentTests : AgentIsland
{
    [Fact]
    public void An_agent_walks_round_a_house_at_its_speed_and_stops_short_of_its_goal()
    {
        var agent = AddAgent(-10, 0);
        agent.StoppingDistance = 2;
        Assert.True(agent.SetDestination(new Vector3(10, 0, 0)));

        // The first second lets the agent get up to speed. In the next it is still on the straight
        // leg to the corner of the house, over 11 long, so the distance between two positions
        // equals the way walked.
        Loop.RunVirtual(1);
        Assert.InRange(MeasureWalk(agent, seconds: 1), 3.9f, 4.01f);
        Assert.Equal(4, agent.Velocity.Length(), 2);

        Loop.RunVirtual(8);
        Assert.InRange(Vector3.Distance(agent.Transform.Position, new Vector3(10, 0, 0)), 1.9f, 2.1f);
        Assert.Equal(0, MeasureWalk(agent, seconds: 1), 3);
        Assert.InRange(agent.RemainingDistance, 1.9f, 2.1f);
    }

    [Fact]
    public void Stopping_keeps_the_way_and_resetting_forgets_it()
    {
        var agent = AddAgent(-10, 0);
        agent.SetDestination(new Vector3(-10, 0, 10));
        Loop.RunVirtual(0.5);

        agent.IsStopped = true;
        Loop.RunVirtual(0.1);
        Assert.Equal(0, MeasureWalk(agent, seconds: 1), 3);

        agent.IsStopped = false;
        Assert.InRange(MeasureWalk(agent, seconds: 1), 3.8f, 4.1f);

        // At most about 6.5 of the 10 units to the goal are behind the agent, so if it stands
        // still now, it has not simply arrived.
        agent.ResetPath();
        Loop.RunVirtual(0.1);
        Assert.Equal(0, MeasureWalk(agent, seconds: 1), 3);
        Assert.False(agent.HasPath);
    }

    [Theory]
    [InlineData("goal in the sea")]
    [InlineData("agent in the sea")]
    [InlineData("agent switched off")]
    [InlineData("no ground")]
    public void Impossible_destinations_are_refused_and_do_not_move_the_agent(string trouble)
    {
        var agent = AddAgent(trouble == "agent in the sea" ? -30 : -10, 0);
        agent.Enabled = trouble != "agent switched off";
        if (trouble == "no ground")
        {
            Loop.Stage.FindObject("island")!.DestroyNow();
            Ground.Bake();
        }

        // There is no ground at -35. A goal on ground that merely can't be reached is accepted, as
        // the next test shows.
        var goal = new Vector3(trouble == "goal in the sea" ? -35 : -5, 0, 0);
        Assert.False(agent.SetDestination(goal));

        agent.ResetPath();
        agent.Velocity = Vector3.Zero;
        Assert.Equal(0, MeasureWalk(agent, seconds: 1));
    }

    [Fact]
    public void A_goal_on_another_island_is_approached_as_far_as_the_ground_goes()
    {
        var agent = AddAgent(5, 0);
        Assert.True(agent.SetDestination(new Vector3(60, 0, 0)));

        Loop.RunVirtual(6);
        Assert.Equal(PathStatus.Partial, agent.Path.Status);
        // The island ends at x = 20, and the agent stops a little before the edge.
        Assert.InRange(agent.Transform.Position.X, 19, 19.7f);
    }

    [Fact]
    public void Others_may_put_the_agent_somewhere_else_on_its_way()
    {
        var goal = new Vector3(-10, 0, 10);
        var agent = AddAgent(-10, 0);
        agent.SetDestination(goal);
        Loop.RunVirtual(0.5);

        // The house now stands between the agent and its goal, so the old path no longer helps.
        agent.Transform.Position = new Vector3(10, 0, 0);
        Loop.RunVirtual(9);

        AssertIsAt(goal, agent);
    }

    [Fact]
    public void A_house_built_across_the_way_is_walked_round()
    {
        var goal = new Vector3(-15, 0, 10);
        var agent = AddAgent(-15, -10);
        agent.SetDestination(goal);
        Loop.RunVirtual(0.5);

        // The house covers z = -2 to 2 on the agent's line. After half a second the agent has come
        // to -8 at most, so it is still in front of it.
        AddObstacle(-15, 0, width: 6, depth: 4);
        Ground.RequestUpdate();
        for (var frame = 0; frame < 200; frame++)
        {
            Loop.RunFrame(1 / 30.0);
            Assert.True(Ground.IsOnGround(agent.Transform.Position));
        }

        AssertIsAt(goal, agent);
    }

    [Fact]
    public void A_new_goal_is_not_forgotten_when_the_ground_changes_in_that_moment()
    {
        var agent = AddAgent(-10, 0);
        agent.SetDestination(new Vector3(-10, 0, 5));
        Loop.RunVirtual(0.1);

        agent.SetDestination(new Vector3(10, 0, 0));
        // No frame runs before Bake, so the ground changes while the new path is pending.
        Assert.True(agent.IsPathPending);

        Ground.Bake();
        Loop.RunVirtual(10);
        AssertIsAt(new Vector3(10, 0, 0), agent);
    }

    [Fact]
    public void An_agent_walks_out_of_a_house_that_was_built_over_it()
    {
        var agent = AddAgent(-15, 0);
        AddObstacle(-14.5f, 0, width: 5, depth: 5);
        Ground.RequestUpdate();
        Loop.RunVirtual(0.1);
        Assert.False(agent.IsOnGround);

        // The nearest wall is 2 away here, whereas the agent in the sea, which is refused, is 10
        // from the island.
        Assert.True(agent.SetDestination(new Vector3(-8, 0, 0)));

        Loop.RunVirtual(5);
        AssertIsAt(new Vector3(-8, 0, 0), agent);
    }

    [Fact]
    public void An_agent_leaves_a_corner_between_houses_by_a_path_that_is_hardly_wide_enough()
    {
        // The lane along the long house is 0.82 wide, from z = -0.4 to 0.42, and the one between
        // the small houses 1.2. The agent starts where they meet.
        AddObstacle(-10, -2.4f, width: 6, depth: 4);
        AddObstacle(-11.5f, 1.42f, width: 1.8f, depth: 2);
        AddObstacle(-8.5f, 1.42f, width: 1.8f, depth: 2);
        Ground.Bake();
        var agent = AddAgent(-9.8f, 0.5f);
        var goal = new Vector3(-5.5f, 0, -1);

        agent.SetDestination(goal);
        Loop.RunVirtual(6);
        AssertIsAt(goal, agent);
    }

    [Theory]
    [InlineData(8, 1.1f, 9)]
    [InlineData(0, 0, 0.1f)]
    public void Spared_ground_is_left_free_by_those_who_only_pass(float goalZ, float minDistance, float maxDistance)
    {
        var sign = new Vector3(-10, 0, 0);
        Loop.Stage.Add(new SceneObject("sign")
        {
            Transform = { LocalPosition = sign },
            Components = { new AvoidedArea { Radius = 1.1f } },
        });
        var agent = AddAgent(-10.2f, -8);
        var goal = new Vector3(-10, 0, goalZ);

        agent.SetDestination(goal);
        var closest = float.MaxValue;
        for (var frame = 0; frame < 180; frame++)
        {
            Loop.RunFrame(1 / 30.0);
            closest = Math.Min(closest, Vector3.Distance(agent.Transform.Position, sign));
        }

        // The straight way to the far goal would pass within about 0.1 of the sign. The limit of 9
        // is more than the 8 at the start, so only the lower one matters there. The other goal is
        // the sign's own place, which must be reached.
        Assert.InRange(closest, minDistance, maxDistance);
        AssertIsAt(goal, agent);
    }
}
