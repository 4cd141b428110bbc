/*
 * Checks what follows when the hero takes things that lie about: tools and clothes at home, and
 * treasure on islands. Each test starts its own HomePlayer, brings about the situation by walking,
 * sailing or a direct change inside RunInFrame, lets time pass with Play or a wait, and then
 * checks services, screens or scene objects.
 */
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Equipment;
using Game.Harvest;
using Game.Missions;
using Game.Saves;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Zindle.Animator;

namespace Content.Tests.Play;

public sealed class PickupTests
{
    [Theory]
    [InlineData("PickupScissors", "Scissors_Normal")]
    [InlineData("PickupFishingRod", "FishingRod_Normal")]
    public void Taking_a_tool_opens_a_message_after_which_the_hero_can_go_on(string name, string item)
    {
        using var player = new HomePlayer();
        player.WalkToPickup(name);
        player.Play(3);
        Assert.Equal(1, player.GetService<IInventoryItemsProvider>().GetItemCountById(item));

        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose, atMost: 8);
        // Closing the message isn't enough: the hero must also have no current weapon any more.
        player.WaitUntil(() => player.Hero.Get<CcWeaponSelector>()!.CurrentWeapon is null, atMost: 4);
    }

    [Fact]
    public void A_tool_that_the_hero_only_passes_keeps_its_size()
    {
        using var player = new HomePlayer();
        var tool = player.All<ZindleAnimator>().Find(static found => found.Object.Parent?.Name == "PickupAxe")!.Transform;
        var size = tool.LocalScale;
        var start = player.Hero.Transform.Position;

        player.RunInFrame(() => player.Hero.Transform.Position = player.PositionOf("PickupAxe") + Vector3.UnitZ);
        player.Play(0.15);
        player.RunInFrame(() => player.Hero.Transform.Position = start);
        // Leaves a second for a change of size that began during the 0.15 seconds to show.
        player.Play(1);
        Assert.Equal(size, tool.LocalScale);
    }

    [Fact]
    public void A_tool_that_is_taken_just_before_a_new_building_is_presented_is_shown_afterwards()
    {
        using var player = new HomePlayer();
        player.WalkToPickup("PickupAxe");
        player.RunInFrame(() => player.GetService<IBuildTriggerZoneAddedReactiveSystem>()
            .BuildNow(player.Building("BuildingPorters").Entity));
        player.WaitForScreen<UiBuildingAccentView>();
        player.Play(2);
        // The message had two seconds to open, so null means that it is held back while the card
        // is shown.
        Assert.Null(player.Screen<UiCharItemReceivedInfoView>());

        player.Press<UiBuildingAccentView>(static card => card.ButtonCloseBack);
        player.WaitForScreen<UiCharItemReceivedInfoView>(atMost: 2);
    }

    [Fact]
    public void Clothes_that_were_washed_ashore_can_be_worn_later()
    {
        using var player = new HomePlayer();
        player.WalkToPickup("PickupClothes");
        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose, atMost: 8);
        // Checks only that the clothes can be chosen; nothing puts them on here.
        Assert.True(player.GetService<ISkinsController>().IsAvailable("Sailor"));
    }

    [Fact]
    public void A_mission_to_take_a_tool_completes_itself_if_the_hero_took_it_long_ago()
    {
        using var player = new HomePlayer();
        player.WalkToPickup("PickupPickaxe");
        player.Play(3);

        // Sailing away and retreating puts a change of scene between the pickup and the mission.
        player.Sail();
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        player.Press<UiSettingsView>(static settings => settings.ButtonRetreat);
        player.Press<UiNotificationOkCancel>(static question => question.ButtonOk);
        player.WaitUntil(() => !player.GetService<ISceneController>().IsTravelLevel, 30);
        player.Play(5);

        var missions = player.GetService<IMissionsController>();
        player.RunInFrame(() => player.BeginMission(MissionTypes.PickupInteractiveObjectX, "PickupPickaxe"));
        // Read after BeginMission, so that the jump to this mission can't pass for its completion.
        var mission = missions.GetCurrentMissionIndex();
        player.WaitUntil(() => missions.GetCurrentMissionIndex() > mission, 12);
    }

    [Fact]
    public void Islands_that_have_to_be_taken_again_have_new_treasure_each_time()
    {
        // One player visits both islands, so he has already taken the treasure of 6 when he
        // reaches 30.
        using var player = new HomePlayer();

        // Index 30 is the first island that reuses the scene of an earlier one, which is index 6.
        foreach (var island in new[] { 6, 30 })
        {
            player.Sail(first: () =>
            {
                // The game data and the scene controller each hold an index, and both have to name
                // the same island.
                player.GetService<IGameDataController>().CurrentGameData.LastLevelIndex = island;
                player.GetService<ISceneController>().SetCurrentLevelIndex(island);
            });
            // Without this, an island that never had treasure would pass the check for emptiness
            // below.
            Assert.True(player.All<CollectableObject>().Count > 0, $"Nothing lies on island {island}");
            player.Fell<OcBuildingTarget>();
            player.FellRaiders();
            player.Play(1);

            // The player may quit now, and can't return for it, nor for the coins in the castle.
            Assert.Empty(player.All<CollectableObject>());
            var coins = Assert.Single(player.All<CompleteLevelTriggerZone>()[0].AddCurrencyOnCapture);
            // Matches the coins by Guid, so an equal amount from elsewhere wouldn't satisfy the
            // check.
            Assert.Contains(coins.Guid, player.GetService<IGameDataController>().CurrentGameData.CurrenciesAddTransaction);
        }
    }
}
