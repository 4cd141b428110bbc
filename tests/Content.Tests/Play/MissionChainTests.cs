/*
 * Steps through the chain of missions by setting its index directly instead of fulfilling the
 * tasks. One test visits each index and collects the missions that don't begin or give no
 * direction, another stops at the gift near the end, and the third begins an equipment mission and
 * follows its button to the page it opens. Game time has to run after each jump before the state
 * is read.
 */
using Game.Equipment;
using Game.Guide;
using Game.Missions;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class MissionChainTests
{
    /// <summary>Each mission either shows the player where to go, or is fulfilled by what he does anyway.</summary>
    [Fact]
    public void Every_mission_starts_and_shows_where_to_go()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var chain = player.GetService<IMissionsController>();
        var lost = new List<string>();
        // The highest index is itself a mission, hence the inclusive bound. Reports count from 1,
        // so index 0 appears as 1.
        for (var i = 0; i <= chain.GetMaxMissionIndex(); i++)
        {
            chain.SetNewMissionIndexDebug(i);
            player.Play(0.5);
            if (chain.CurrentMission is not { } mission)
                lost.Add($"{i + 1} doesn't begin");
            else if (!mission.IsComplete && !mission.CanShowTarget && mission.GetArrowType() != MissionArrowType.None)
                lost.Add($"{mission.MissionData}");
        }

        Faults.None(lost);
    }

    [Fact]
    public void The_gift_after_the_last_task_waits_for_the_player()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var chain = player.GetService<IMissionsController>();

        // The very last mission is the celebration.
        var gift = chain.GetMaxMissionIndex() - 1;
        player.RunInFrame(() => chain.SetNewMissionIndexDebug(gift));
        player.Play(10);
        // Ten units of play must not move the chain on; only the press below may.
        Assert.Equal(gift, chain.GetCurrentMissionIndex());

        // Read before the press, so that the gift shows as an increase.
        var keys = player["KeyGold"];
        player.Press<UiMissionDoneView>(static card => card.ButtonGetReward);
        Assert.True(player.Until(() => player["KeyGold"] > keys, 5), "the gift is empty");

        player.WaitUntilClosed<UiMissionDoneView>();
    }

    [Fact]
    public void A_mission_to_upgrade_equipment_opens_the_right_page_whichever_was_open_last()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Building("BuildingBarracks1").LevelUp(setLevel: 1);
        player.Building("BuildingShepherd").LevelUp(setLevel: 1);
        player.MeetNewFeature();
        player.Press<UiCharacterUpgradeView>(static window => window.ButtonClose, atMost: 5);

        var inventory = player.GetService<IInventoryItemsProvider>();
        // Ten times the price, so that a shortage can't get in the way of the upgrade.
        foreach (var price in inventory.GetPriceUpgrade("Sword_Normal", 1))
            player.Give(price.Id, 10 * price.Amount);
        player.RunInFrame(() => inventory.AddItem("Sword_Normal", 1));

        var window = player.GetService<IUiCharacterUpgradeViewPresenter>();
        // Leaves a different page as the last one open, which the mission's button must not return
        // to.
        player.RunInFrame(() => window.Open(EFeatureUnlockType.Customization));
        player.Play(5);
        // Closing one message can bring up the next, so this repeats until none is left.
        while (player.CloseMessage())
            player.Play(2);

        player.BeginMission(MissionTypes.UpgradeEquipmentXTimes);
        player.Play(1);

        player.Press<UiMissionActiveView>(static card => card.ButtonFlyToTarget, atMost: 10);
        player.WaitForScreen<UiTabWeaponView>(atMost: 3);
    }
}
