using Game.Equipment;
using Game.Missions;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.World;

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

        Faults.None(lost);
    }

    [Fact]
    public void Whoever_is_to_improve_equipment_is_led_to_its_page_whichever_he_saw_last()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Building("BuildingBarracks1").LevelUp(setLevel: 1);
        player.Building("BuildingShepherd").LevelUp(setLevel: 1);
        player.MeetNewFeature();
        player.Press<UiCharacterUpgradeView>(static window => window.ButtonClose, atMost: 5);
        var inventory = player.Ask<IInventoryItemsProvider>();
        foreach (var price in inventory.GetPriceUpgrade("Sword_Normal", 1))
            player.Give(price.Id, 10 * price.Amount);
        player.Happen(() => inventory.AddItem("Sword_Normal", 1));
        var window = player.Ask<IUiCharacterUpgradeViewPresenter>();
        player.Happen(() => window.Open(EFeatureUnlockType.Customization));
        player.Play(5);
        while (player.Answer())
            player.Play(2);
        var chain = player.Ask<IMissionsController>();
        chain.SetNewMissionIndexDebug(player.Ask<GameData>().GetDataBase<MissionsData>().MissionsDatas
            .FindIndex(static row => row.MissionType == MissionTypes.UpgradeEquipmentXTimes));
        player.Play(1);
        player.Press<UiMissionActiveView>(static card => card.ButtonFlyToTarget, atMost: 10);
        player.WaitForScreen<UiTabWeaponView>(atMost: 3);
    }
}
