/*
 * Lets the hero receive the rod, walk to the shoal nearest to him and fish until he has four fish,
 * then checks that walking away ends the fishing without errors.
 */
using System.Numerics;
using Engine.Scenes;
using Game.Models.GameZones;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class FishingTests
{
    [Fact]
    public void The_hero_fishes_from_the_beach_until_he_walks_on()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.Thing("PickupFishingRod") - Vector3.UnitZ);
        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose, atMost: 8);
        var shoal = player.All<InteractiveObject>().Where(static one => one.Object.Name == "Shoal")
            .MinBy(one => Vector3.Distance(one.Transform.Position, player.Hero.Transform.Position))!;
        player.WalkTo(shoal.Transform.Position + new Vector3(0, 0, 3));
        player.WaitUntil(() => player["Fish"] >= 4, atMost: 15);

        // Waits for a running process, as otherwise the check after the walk would also pass if he
        // had merely been between two catches.
        player.WaitUntil(() => shoal.InteractiveObjectExtendProcess!.HasActiveProcess, atMost: 15);
        player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, 4));
        Assert.False(shoal.InteractiveObjectExtendProcess!.HasActiveProcess);
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
