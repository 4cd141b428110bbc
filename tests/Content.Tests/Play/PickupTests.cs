using System.Numerics;
using Game.Equipment;

namespace Content.Tests.Play;

public sealed class PickupTests
{
    [Theory]
    [InlineData("PickupScissors", "Scissors_Normal")]
    [InlineData("PickupFishingRod", "FishingRod_Normal")]
    public void Tools_that_missions_ask_for_lie_where_the_hero_gets_them(string name, string item)
    {
        using var player = new HomePlayer();
        player.WalkTo(player.Thing(name) + new Vector3(0, 0, -1.4f));
        player.Play(3);
        Assert.Equal(1, player.Ask<IInventoryItemsProvider>().GetItemCountById(item));
    }
}
