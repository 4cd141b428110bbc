using Game.Controllers.Missions;
using Game.Models.Missions;

namespace Content.Tests.Play;

public sealed class MissionChainTests
{
    /// <summary>Whoever comes to a mission is shown where to go, or reaches it by what he does anyway.</summary>
    [Fact]
    public void Every_mission_begins_and_shows_its_way()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var chain = player.Ask<IMissionsController>();
        var lost = new List<string>();
        for (var i = 0; i <= chain.GetMaxMissionIndex(); i++)
        {
            chain.SetNewMissionIndexDebug(i);
            player.Play(0.5);
            if (chain.CurrentMission is not { } mission)
                lost.Add($"{i + 1} doesn't begin");
            else if (!mission.IsComplete && !mission.CanShowWay && mission.GetArrowType() != MissionArrowType.None)
                lost.Add($"{mission.MissionData}");
        }

        Assert.Equal("", string.Join('\n', lost));
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
