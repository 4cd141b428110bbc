/*
 * Follows the player through the kitchen and the buildings around it: ordering and claiming food,
 * the sign that explains a lock, the hints towards missing ingredients, and the warehouse that
 * fetches piles. The tests work the real windows through Press, which waits for a window up to a
 * limit. GoToKitchenForBread prepares the two that need a mission for bread, and messages that
 * would cover the screen are closed before buttons are used.
 */
using Game.Missions;
using Game.Tables;
using Game.UiViews;
using Game.Workshops;
using Game.World;

namespace Content.Tests.Play;

public sealed class KitchenTests
{
    [Fact]
    public void The_kitchen_cooks_what_is_ordered_while_the_player_does_other_things()
    {
        using var player = new HomePlayer();
        player.Give("Wood", 30);
        GoToKitchenForBread(player);

        player.Press<UiCraftProgressView>(static sign => sign.ButtonCraft, atMost: 5);
        player.Press<UiCraftView>(static window => window.CollectionItemCraft.GetItems()[0].ButtonCraft, atMost: 5);
        player.Play(1);
        // The order takes its ingredients at once, 12 of the 30 pears and 20 of the 30 pieces of
        // wood, which leaves 18 and 10.
        Assert.Equal(18, player["Pear"]);
        Assert.Equal(10, player["Wood"]);

        player.Press<UiCraftView>(static window => window.ButtonClose);
        // Cooking has to go on with the window closed. After these 65 seconds the sign itself must
        // show the finished bread.
        player.Play(65);
        Assert.Equal(player.GetService<GameData>().GetIcon("Bread"), player.Screen<UiCraftProgressView>()!.IconDone.Picture);

        player.Press<UiCraftProgressView>(static sign => sign.ButtonCraft, atMost: 5);
        player.Press<UiCraftView>(static window => window.CollectionItemCraft.GetItems()[0].ButtonClaim, atMost: 5);
        // The four loaves may take a moment to arrive after the claim, so their number is awaited.
        player.WaitUntil(() => player["Bread"] == 4, atMost: 5);
    }

    [Fact]
    public void The_sign_at_the_plot_of_the_kitchen_names_the_lesson_that_unlocks_it()
    {
        using var player = new HomePlayer();
        player.RiseTo(7);
        player.MeetLessons();
        Assert.Equal("Needs\nArt of cooking",
            player.Building("BuildingKitchen").Entity.BuildTrigger.Data.CanvasRequiredLevel!.TextCaption.Value);
    }

    [Fact]
    public void The_recipe_of_a_new_level_appears_in_the_open_window()
    {
        using var player = new HomePlayer();
        var kitchen = player.Building("BuildingKitchen");
        player.RiseTo(8);
        player.RunInFrame(() => kitchen.LevelUp());
        player.CloseMessagesFor(10);

        player.WalkTo(HomePlayer.Zone(kitchen, "Recipes"));
        player.Press<UiCraftProgressView>(static sign => sign.ButtonCraft, atMost: 5);
        Assert.Equal(["Bread"], Recipes());

        // This level comes while the window is open, and nothing closes or reopens it, so the
        // second list shows that the window refreshes itself.
        player.RunInFrame(() => kitchen.LevelUp());
        Assert.Equal(["Bread", "Stew"], Recipes());

        // Reads the rows of the window afresh on each call, so that the same check works before
        // and after the new level.
        IEnumerable<string> Recipes() =>
            player.All<UiCraftView>()[0].CollectionItemCraft.GetItems().Select(static item => item.RecipeId);
    }

    [Fact]
    public void The_arrow_the_task_and_the_recipe_lead_to_a_missing_ingredient_that_lies_ready()
    {
        using var player = new HomePlayer();
        var hut = player.Building("BuildingLumberHut");
        player.RunInFrame(() => hut.LevelUp());
        GoToKitchenForBread(player);
        // The hero has been given pears but no wood, so wood is what the bread lacks. The pile at
        // the hut gives the arrow, the task and the recipe a place to lead to.
        player.RunInFrame(() => player.SetPile(hut, "Wood", 8));
        var camera = player.Shown<TargetCameraView>()!;
        player.Give("RegularCoins", 1);
        Assert.Equal(HomePlayer.Zone(hut, "Collect zone"), player.Arrow);

        player.Press<UiMissionActiveView>(static card => card.ButtonFlyToTarget, atMost: 5);
        WaitUntilCameraShowsWood();

        // Until the camera has returned, a click only calls it back.
        player.Play(8);
        player.Press<UiCraftProgressView>(static sign => sign.ButtonCraft, atMost: 5);
        player.Press<UiCraftView>(static window => window.CollectionItemCraft.GetItems()[0].ButtonMissing.Button, atMost: 5);
        WaitUntilCameraShowsWood();
        // The hint closes or hides the recipes while the camera travels, and the window has to be
        // back afterwards.
        player.WaitForScreen<UiCraftView>();

        void WaitUntilCameraShowsWood()
        {
            var wood = HomePlayer.Zone(hut, "Collect zone");
            // There may be no goal yet, in which case the pattern fails and the wait goes on. Less
            // than one unit of distance counts as arrived.
            player.WaitUntil(() => camera.VisibleGoal is { } goal && Vector3.Distance(goal, wood) < 1, atMost: 10);
        }
    }

    [Fact]
    public void The_button_of_the_kitchen_can_be_pressed_from_anywhere_in_front_of_it()
    {
        using var player = new HomePlayer();
        var kitchen = player.Building("BuildingKitchen");
        var neighbour = player.Building("BuildingMarketHall");
        player.RunInFrame(() =>
        {
            // The castle is raised first, then the two buildings are built in the same frame.
            player.Building("Castle").LevelUp(setLevel: 8);
            kitchen.LevelUp();
            neighbour.LevelUp();
        });
        player.Give("RegularCoins", 20_000);
        player.Give("Plank", 100);
        player.CloseMessagesFor(30);

        player.Pay(neighbour);
        // The market hall next door must be in the middle of its upgrade, so that the kitchen's
        // button is tested beside a busy neighbour.
        player.WaitUntil(() => neighbour.HasUpgradeProcess, atMost: 60);

        // The offsets run along the front of the recipe zone, from four units left to four right,
        // and end in the zone itself. CanPress is asked at each stop, as it is the view from there
        // that decides.
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(-4, -4), (0, -4), (4, -4), (4, 0), (0, 0)])
        {
            player.WalkTo(HomePlayer.Zone(kitchen, "Recipes") + new Vector3(x, 0, z));
            player.WaitUntil(() => player.CanPress(player.Screen<UiCraftProgressView>()!.ButtonCraft), atMost: 5);
        }
    }

    [Theory]
    [InlineData("BuildingOrchard1", "Apple")]
    [InlineData("BuildingShepherd", "Wool")]
    public void The_warehouse_brings_every_pile_to_the_hero(string id, string good)
    {
        using var player = new HomePlayer();
        player.Give("Tickets", 1);
        var maker = player.Building(id);
        var warehouse = player.Building("BuildingWarehouse");
        maker.LevelUp();
        warehouse.LevelUp();

        // Both buildings open messages.
        player.CloseMessagesFor(40);
        // The offer of the warehouse comes in its own time, hence the long limit of 300 seconds.
        player.Press<UiRewardedKeepsButtonView>(static call => call.ButtonSelect, atMost: 300);
        player.Press<UiRewardedKeepsView>(static window => window.ButtonReward.Button, atMost: 5);
        // The capacity of the collection zone at level 1 is the least that must arrive, so a pile
        // that is only partly fetched fails.
        var room = maker.Entity.BuildingCollectionZone.Data.MaxResourceAmount(1);
        Assert.True(player.Until(() => player[good] >= room, 20), "the goods stay where they are");
        // The goods must go straight to the player's stores and not onto the hero's back, and the
        // ticket given at the start must remain unspent.
        Assert.Empty(player.Hero.Stack);
        Assert.Equal(1, player["Tickets"]);
    }

    /// <summary>Builds the kitchen and walks there with enough pears for the bread that a mission asks for.</summary>
    private static void GoToKitchenForBread(HomePlayer player)
    {
        // Sets up in a fixed order: the level and the lessons come before the building, and the
        // mission begins before the walk. The 30 pears are the amount from which the cooking test
        // counts down to 18.
        var kitchen = player.Building("BuildingKitchen");
        player.Give("Pear", 30);
        player.RiseTo(7);
        player.MeetLessons();
        player.Play(30);
        kitchen.LevelUp();
        player.BeginMission(MissionTypes.GetXResOfTypeY, "Bread");
        player.WalkTo(HomePlayer.Zone(kitchen, "Recipes"));
    }
}
