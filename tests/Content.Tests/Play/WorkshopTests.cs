/*
 * Checks workshops and upgrade signs by playing the home level: speeding up production, reading
 * what the next level brings, and handing over goods while something interrupts it. Each test
 * starts its own HomePlayer, raises buildings directly instead of paying for them, and then walks,
 * delivers or presses buttons. The interruption tests first wait until the transfer has visibly
 * begun, since a disturbance before that would test nothing.
 */
using Game.Equipment;
using Game.Tables;
using Game.UiViews;
using Game.Workshops;

namespace Content.Tests.Play;

public sealed class WorkshopTests
{
    [Fact]
    public void A_short_break_speeds_up_the_sawmill()
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        player.RunInFrame(() => sawmill.LevelUp());
        player.Give("Wood", 50);
        player.DeliverTo(sawmill.Object.Get<OcResourceConverter>()!.DropTriggerZone!.Transform.Position);

        player.Press<UiCurrencyConverterView>(static sign => sign.ButtonSpeedup.Button, atMost: 10);

        player.WaitUntil(() => player.Shown<UiCurrencyConverterView>()!.StateMegaSpeed.Active, atMost: 60);
    }

    /// <summary>
    /// The number is the level that the building has before the purchase, 1 if left out. The
    /// orchard with 2 must therefore announce what level 3 brings.
    /// </summary>
    [Theory]
    [InlineData("BuildingSawmill", "Works faster")]
    [InlineData("BuildingStall1", "Customers buy more")]
    [InlineData("BuildingMarketHall", "Customers: +1")]
    [InlineData("BuildingPorters", "Porters also carry: Stone")]
    [InlineData("BuildingScales", "Goods you can sell")]
    [InlineData("BuildingOrchard1", "New goods: Pears", 2)]
    [InlineData("BuildingWeaponsmith", "+16", 2)]
    [InlineData("BuildingHouse1", "Customers: +1", 4)]
    public void Before_he_pays_the_player_reads_what_the_next_level_brings(string id, string gain, int level = 1)
    {
        using var player = new HomePlayer();
        var building = player.Building(id);
        player.RunInFrame(() =>
        {
            player.Building("Castle").LevelUp(setLevel: 8);
            building.LevelUp(setLevel: level);
        });
        player.MeetLessons();
        var zone = HomePlayer.Zone(building, "Upgrade zone");

        // A chest on the way may open a message.
        player.WalkTo(zone, atMost: 6);
        // An open message could keep him from arriving, so the first walk is short, the messages
        // are closed, and the second walk finishes the way.
        player.CloseAllMessages();
        player.WalkTo(zone);
        // Both parts must match in the same caption. A hint that is not shown yet, or has no text,
        // counts as not ready, and the wait goes on.
        player.WaitUntil(() => player.Shown<UiHintUpgradeBuildingView>()?.TextCaption.Value is { } words
            && words.StartsWith("Next level", StringComparison.Ordinal) && words.Contains(gain), atMost: 10);
    }

    [Fact]
    public void A_ticket_speeds_up_a_workshop_at_once()
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        player.RunInFrame(() => sawmill.LevelUp());
        player.Give("Tickets", 2);
        player.Give("Wood", 500);

        player.DeliverTo(HomePlayer.Zone(sawmill, "Material"));

        // The sign may still move before that.
        player.Play(3);
        player.Press<UiCurrencyConverterView>(static sign => sign.ButtonTickets, atMost: 20);
        // One of the two tickets must be gone. The speed then has to change within 2 seconds,
        // whereas the test of the short break allows 60.
        player.WaitUntil(() => player["Tickets"] == 1, atMost: 2);
        player.WaitUntil(() => player.Shown<UiCurrencyConverterView>()!.StateMegaSpeed.Active, atMost: 2);
    }

    [Fact]
    public void A_trigger_zone_that_closes_under_the_hero_takes_nothing_from_a_distance()
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        player.RunInFrame(() => sawmill.LevelUp());
        player.Give("Wood", 500);
        var material = sawmill.Object.Get<OcResourceConverter>()!.DropTriggerZone!;

        player.DeliverTo(material.Transform.Position);
        // Less wood than the 500 he was given means that the zone has begun to take it, so it is
        // closed in the middle of a delivery.
        player.WaitUntil(() => player["Wood"] < 500, atMost: 5);

        player.RunInFrame(() => material.Object.Active = false);
        player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, -8));
        player.RunInFrame(() => material.Object.Active = true);
        // The wood is counted only after the zone is active again and the hero stands 8 units
        // away. If 490 are left now, there must still be 490 after 15 seconds.
        var left = player["Wood"];
        player.Play(15);

        Assert.Equal(left, player["Wood"]);
    }

    [Fact]
    public void A_workshop_takes_more_wool_after_the_hero_was_hidden_while_some_of_it_flew()
    {
        using var player = new HomePlayer();
        var hero = player.Hero;
        var weaver = player.Building("BuildingWeaver");
        player.RunInFrame(() => weaver.LevelUp());
        Load();

        player.WalkTo(weaver.Object.Get<OcResourceConverter>()!.DropTriggerZone!.Transform.Position);
        // As soon as the stack is below 20, some wool has left the hero, and hiding him now
        // interrupts the transfer.
        player.WaitUntil(() => hero.Stack.Count < 20, atMost: 5);

        player.RunInFrame(() => hero.Object.Active = false);
        player.Play(1);
        player.RunInFrame(() => hero.Object.Active = true);
        Load();

        // The stack only becomes empty if the workshop goes on taking wool after the interruption,
        // including the second load.
        player.WaitUntil(() => hero.Stack.Count == 0, atMost: 10);

        // Runs once before the hero is hidden and once after he is back, with 20 wool each time.
        void Load() => player.RunInFrame(() => hero.DropLootInStackWithVisualClamp(
            new CurrencyAmount(player.GetService<GameData>().GetCurrencyData("Wool"), 20), hero.Transform.Position));
    }

    [Fact]
    public void Wool_is_not_doubled_if_the_hero_changes_his_skin_while_he_unloads_it()
    {
        using var player = new HomePlayer();
        var shepherd = player.Building("BuildingShepherd");
        var weaver = player.Building("BuildingWeaver");
        var stock = weaver.Object.Get<OcResourceConverter>()!.Stock["Wool"];
        player.RunInFrame(() =>
        {
            shepherd.LevelUp();
            weaver.LevelUp();

            // Restored piles consist of pooled items.
            player.SetPile(shepherd, "Wool", 18);
        });

        player.WalkTo(HomePlayer.Zone(shepherd, "Collect zone"));
        // He must hold all 18 before he leaves, because the sum at the end is compared with that
        // number.
        player.WaitUntil(() => player.Hero.Stack.Count == 18, atMost: 5);
        player.WalkTo(HomePlayer.Zone(weaver, "Material"));
        // A running tween marks the time in which wool moves from the hero to the stock. The skin
        // has to change within it, and the count waits until it has ended.
        player.WaitUntil(() => stock.SpendCurrencyTween is not null, atMost: 5);
        player.RunInFrame(() => player.GetService<ISkinsController>().ApplySkin("Knight"));
        player.WaitUntil(() => stock.SpendCurrencyTween is null, atMost: 4);
        // Wool may be split in any way, such as 6 with the player and 12 in the stock, but a piece
        // counted on both sides would raise the sum above 18.
        Assert.Equal(18, player["Wool"] + stock.AccumulatedProgressAmount);
    }
}
