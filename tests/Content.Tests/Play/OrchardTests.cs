/*
 * Lets an orchard fill up and checks that an upgrade keeps the hero from the apples until it ends.
 * The steps build on each other, since the pile from the first is what he takes in the last.
 */
using Game.World;

namespace Content.Tests.Play;

public sealed class OrchardTests
{
    [Fact]
    public void An_orchard_piles_up_apples_until_there_is_no_room_and_the_hero_takes_them()
    {
        using var player = new HomePlayer();
        var orchard = player.Building("BuildingOrchard1");
        orchard.LevelUp();
        var pile = orchard.Entity.BuildingCollectionZone.Data;
        Assert.True(player.Until(() => pile.IsFull, 300), "never full");

        player.Play(30);
        var full = pile.MaxResourceAmount(1);
        Assert.Equal(full, pile.StockZone!.StockFormation!.GetSumCurrencyAmountsFromLootAnimations());

        // An upgrade hides the pile, and its sign too, until the hero can take the apples again.
        player.RunInFrame(() => orchard.SetHasUpgradeProcess(true));
        player.WalkTo(pile.CollectTriggerZone!.Transform.Position);
        player.Play(5);
        Assert.Equal(0, player["Apple"]);

        var sign = ((CanvasCollect)pile.CollectTriggerZone.CanvasTriggerZone!).View.TextTriggerZone;
        Assert.False(sign.Object.IsActiveInHierarchy);

        player.RunInFrame(() => orchard.SetHasUpgradeProcess(false));
        player.Play(5);
        // Up to two apples may grow while he collects: with room for 20, 20 to 22 pass.
        Assert.InRange(player["Apple"], full, full + 2);
    }
}
