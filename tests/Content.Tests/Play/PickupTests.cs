using Game.Battle;
using Game.Equipment;
using Game.Harvest;
using Game.Missions;
using Game.Saves;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

public sealed class PickupTests
{
    [Theory]
    [InlineData("PickupScissors", "Scissors_Normal")]
    [InlineData("PickupFishingRod", "FishingRod_Normal")]
    public void Whoever_takes_a_tool_is_told_so_and_can_go_on(string name, string item)
    {
        using var player = new HomePlayer();
        player.ComeTo(name);
        player.Play(3);
        Assert.Equal(1, player.Ask<IInventoryItemsProvider>().GetItemCountById(item));
        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose, atMost: 8);
        player.WaitUntil(() => player.Hero.Get<CcWeaponSelector>()!.CurrentWeapon is null, atMost: 4);
    }

    [Fact]
    public void Who_has_taken_a_tool_long_ago_isnt_kept_looking_for_it()
    {
        using var player = new HomePlayer();
        player.ComeTo("PickupPickaxe");
        player.Play(3);
        player.Sail();
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        player.Press<UiSettingsView>(static settings => settings.ButtonRetreat);
        player.Press<UiNotificationOkCancel>(static question => question.ButtonOk);
        player.WaitUntil(() => !player.Ask<ISceneController>().IsTravelLevel, 30);
        player.Play(5);
        var missions = player.Ask<IMissionsController>();
        player.Happen(() => missions.SetNewMissionIndexDebug(17));
        player.WaitUntil(() => missions.GetCurrentMissionIndex() > 17, 12);
    }

    [Fact]
    public void Raiders_who_come_back_again_and_again_bring_their_treasure_each_time()
    {
        using var player = new HomePlayer();
        // The first that he knows already, and where he was there before.
        foreach (var island in new[] { 6, 30 })
        {
            player.Sail(first: () =>
            {
                player.Ask<IGameDataController>().CurrentGameData.LastLevelIndex = island;
                player.Ask<ISceneController>().SetCurrentLevelIndex(island);
            });
            Assert.True(player.All<CollectableObject>().Count > 0, $"Nothing lies on island {island}");
            player.Fell<OcBuildingTarget>();
            player.FellRaiders();
            player.Play(1);
            Assert.True(player.All<CollectableObject>().Count > 0, "Nothing is left for who looks round");
            player.Happen(player.All<CompleteLevelTriggerZone>()[0].ActivateTriggerZone);
            player.Play(3);
            Assert.Empty(player.All<CollectableObject>());
        }
    }
}
