using System.Numerics;
using Content.Units;

namespace Content.Tests.Play;

public sealed class SmallFriendsTests
{
    [Fact]
    public void One_after_the_other_runs_along_with_the_hero()
    {
        using var player = new HomePlayer();
        foreach (var friend in new[] { "Village dog", Children.Boy.Name })
        {
            player.WaitUntil(() => IsBeside(friend), atMost: 20);
            player.WalkTo(player.Hero.Transform.Position + new Vector3(-8, 0, 0));
            player.Play(1.5);
            Assert.True(IsBeside(friend), "left behind");
            player.WaitUntil(() => !player.Has(friend), atMost: 40);
        }

        bool IsBeside(string friend) => player.Has(friend)
            && Vector3.Distance(player.Thing(friend), player.Hero.Transform.Position) < 2;
    }
}
