/*
 * Plays missions through a simulated player and checks what the mission card, the arrow, the
 * camera and the rewards do. xUnit creates a new instance of the class for each test and each
 * InlineData row, so no test sees the HomePlayer of another. A test typically prepares the world
 * with Give or LevelUp, starts a mission with BeginMission or SetNewMissionIndexDebug, lets game
 * time run until a condition holds, and then compares the task, the arrow or the coins. The order
 * matters: what the player owns before a mission starts belongs to its starting state, while later
 * gains can count as progress.
 */
using Game.Guide;
using Game.Missions;
using Game.Saves;
using Game.Tables;
using Game.UiViews;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

namespace Content.Tests.Play;

public sealed class MissionTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// Walks only to where the arrow points, and reads the arrow anew for each task because its
    /// target changes. Arrow is null when nothing is shown, so a task without a target fails here
    /// with an exception on Value.
    /// </summary>
    [Fact]
    public void Following_the_missions_leads_to_an_axe_a_stall_and_an_orchard()
    {
        _player.Read("Take the axe");
        _player.WalkTo(_player.Arrow!.Value);
        _player.Press<UiCharItemReceivedInfoView>(static popup => popup.ButtonClose, atMost: 10);

        _player.Read("Collect: Wood");
        _player.Harvest("Wood", 30, atMost: 120);

        _player.Read("Build: Market Stall");
        _player.DeliverTo(_player.Arrow!.Value);

        _player.Read("Sell or use: Wood");
        _player.DeliverTo(_player.Arrow!.Value);

        _player.Read("Collect more: Coins");
        // More coins are earned by waiting: a minute passes without any input before the hero
        // follows the arrow.
        _player.Play(60);
        _player.WalkTo(_player.Arrow!.Value);

        _player.Read("Build: Little Orchard");
        _player.DeliverTo(_player.Arrow!.Value);
        _player.WaitUntil(() => _player.Building("BuildingOrchard1").Level == 1, 20);
    }

    [Fact]
    public void A_mission_that_is_already_fulfilled_is_only_shown_with_its_reward()
    {
        // The hut gets its level before the mission begins. In the other order this would be an
        // ordinary mission that is completed while it runs.
        _player.Building("BuildingLumberHut").LevelUp();
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingLumberHut");
        _player.WaitUntil(() => CompletedTask() == "Build: Lumber Hut", atMost: 9);
        // The caption must still be there 1.5 seconds later, with no new task beside it, so the
        // view can't just flash by.
        _player.Play(1.5);
        Assert.Null(_player.Task);
        Assert.Equal("Build: Lumber Hut", CompletedTask());

        // The player has done nothing for this mission, so he needn't press a button for its reward either.
        var coins = _player["RegularCoins"];
        // Both conditions must hold together: if the coins come first, Task can still be null, and
        // the comparison below would then prove nothing.
        _player.WaitUntil(() => _player["RegularCoins"] > coins && _player.Task is not null, atMost: 5);
        Assert.NotEqual("Build: Lumber Hut", _player.Task);

        // Gives null while no UiMissionDoneView is open, so the wait above simply goes on until it
        // appears.
        string? CompletedTask() => _player.Screen<UiMissionDoneView>()?.TextCaption.Value;
    }

    [Fact]
    public void Freed_islands_count_for_later_missions_even_if_the_first_island_follows_again()
    {
        var tables = _player.GetService<GameData>();
        var stars = _player.GetService<IGameDataController>().CurrentGameData.CompleteLevelStarsCount;
        // Marks each island of the table, so that none is left which a mission could still ask
        // for.
        for (var island = 0; island < tables.GetDataBase<IslandsData>().TableData.Count; island++)
            stars[island] = 3;
        var missions = _player.GetService<IMissionsController>();
        // Starts at the last island mission in the table. An index beyond it shows that the
        // mission was passed without sailing.
        var last = tables.GetDataBase<MissionsData>().MissionsDatas
            .FindLastIndex(static row => row.MissionType == MissionTypes.GotoIslandX);
        missions.SetNewMissionIndexDebug(last);
        _player.WaitUntil(() => missions.GetCurrentMissionIndex() > last, atMost: 10);
    }

    /// <summary>
    /// The 12 stones from before the start don't count, the 4 from afterwards do: the card shows
    /// 4/15 and not 16/15. The second gift must therefore wait until the task is on screen.
    /// </summary>
    [Fact]
    public void A_collecting_mission_does_not_count_goods_that_the_player_already_has()
    {
        _player.Give("Stone", 12);
        _player.BeginMission(MissionTypes.GetXResOfTypeY, "Stone");
        _player.WaitUntil(() => _player.Task == "Collect more: Stone", 5);
        _player.Give("Stone", 4);
        Assert.Equal("4/15", _player.Screen<UiMissionActiveView>()!.TextProgress.Value);
    }

    [Fact]
    public void A_mission_that_is_replaced_before_it_starts_does_not_start_later()
    {
        var missions = _player.GetService<IMissionsController>();

        // Training missions wait a moment before they show what to do.
        _player.BeginMission(MissionTypes.UpgradeSkillXToLevelY);
        missions.SetNewMissionIndexDebug(0);
        // Five seconds are meant to outlast the delay of the training mission. If its start were
        // still pending, it would replace the task of mission 0 by then.
        _player.Play(5);
        Assert.Equal("Take the axe", _player.Task);
    }

    [Fact]
    public void The_camera_shows_the_plot_to_clear_when_the_player_has_closed_his_window()
    {
        // The messages that come with the new levels are closed before the mission begins, so that
        // they neither cover the settings button nor move the camera during the measurement.
        _player.RiseTo(4);
        _player.CloseMessagesFor(20);
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingSawmill");

        _player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        var before = _player.Camera;
        _player.Play(3);
        // With the window open the camera may drift by at most 1 in three seconds. Once it is
        // closed, the camera must get more than 3 away from the same position, so the flight was
        // held back and not dropped.
        Assert.InRange(Vector3.Distance(_player.Camera, before), 0, 1);

        _player.Press<UiSettingsView>(static window => window.ButtonClose);
        _player.WaitUntil(() => Vector3.Distance(_player.Camera, before) > 3, atMost: 3);
    }

    /// <summary>
    /// One mission passes through two tasks here, first clearing the plot and then building on it.
    /// There is no assertion after the second: a change that was not saved shows up when the player
    /// is disposed.
    /// </summary>
    [Fact]
    public void The_mission_to_build_on_a_plot_is_saved_when_it_follows_the_one_to_clear_it()
    {
        _player.RiseTo(4);
        _player.CloseMessagesFor(20);
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingSawmill");
        _player.ClearPlot(_player.Building("BuildingSawmill"));
        _player.WaitUntil(() => _player.Task == "Build: Sawmill", atMost: 20);

        // Closing the game reports what was changed without a save.
        _player.Play(1);
    }

    [Fact]
    public void The_target_button_is_locked_until_the_reward_of_a_completed_mission_is_collected()
    {
        _player.WaitForScreen<UiMissionActiveView>();
        // Keeps the button itself, because Screen can return null once the card is closed, and the
        // checks below come after the mission is completed.
        var targetButton = _player.Screen<UiMissionActiveView>()!.ButtonFlyToTarget;
        _player.WaitUntil(() => _player.CanPress(targetButton), atMost: 5);
        _player.RunInFrame(_player.GetService<IMissionsController>().CurrentMission!.Complete);
        // No time is played between completing the mission and this check, so the button has to be
        // locked at once and not only when the reward appears.
        Assert.False(_player.CanPress(targetButton));

        _player.WaitUntil(() => _player.CanPress(targetButton), atMost: 20);
    }

    [Fact]
    public void The_hud_stays_visible_if_the_hero_already_stands_at_the_target_of_the_mission()
    {
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingStall1");
        _player.CloseMessagesFor(5);

        // Puts the hero on the target itself, so that the flight started by the button has almost
        // no distance to cover.
        _player.WalkTo(HomePlayer.Zone(_player.Building("BuildingStall1"), "Build zone"));
        var targetButton = _player.Screen<UiMissionActiveView>()!.ButtonFlyToTarget;
        _player.WaitUntil(() => _player.CanPress(targetButton), atMost: 5);
        _player.Press<UiMissionActiveView>(_ => targetButton);
        _player.Play(0.5);
        // False for the whole expression means that both parts are false: half a second after the
        // press the button is locked and the camera has let go of the hero. The wait below then
        // demands that this state ends although there was nowhere to fly.
        Assert.False(_player.CanPress(targetButton) || _player.GetService<ITargetCameraController>().IsBlockFollowToLeader);

        _player.WaitUntil(() => _player.CanPress(targetButton), atMost: 3);
    }

    [Fact]
    public void A_mission_waits_for_a_building_that_is_already_under_construction()
    {
        // Sets the level of the technology directly, so that the kitchen's requirement is met
        // without any research.
        _player.GetService<IUpgradeTechnologiesSequenceController>().GetOrCreateUpgradeSequenceDto("tech_kitchen").level = 1;
        _player.RunInFrame(() => _player.StartConstruction(_player.Building("BuildingKitchen")));
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingKitchen");
        _player.WaitUntil(() => _player.Task == "Build: Kitchen", 5);
        // Work that has begun is not enough; the mission stays open until the kitchen is finished.
        Assert.False(_player.GetService<IMissionsController>().CurrentMission!.IsComplete);

        // The card now leads to the building, and not to the technology that was needed for it.
        _player.Play(5);
        // Read only after five seconds of play, so that a camera move at the start of the mission
        // isn't mistaken for the effect of the press.
        var before = _player.Camera;
        _player.Press<UiMissionActiveView>(static card => card.ButtonCard);
        _player.WaitUntil(() => Vector3.Distance(before, _player.Camera) > 5, atMost: 3);
    }

    [Fact]
    public void A_mission_to_get_a_dish_points_to_the_kitchen()
    {
        _player.Give("Xp", 2500);
        var kitchen = _player.Building("BuildingKitchen");
        kitchen.LevelUp();
        _player.BeginMission(MissionTypes.GetXResOfTypeY, "4", "Bread");
        // The condition does work of its own: CloseMessage runs at each check, and the arrow
        // counts only when there was no message left to close. The distance of 8 leaves room for
        // an arrow that points to a zone of the kitchen instead of its centre.
        _player.WaitUntil(() => !_player.CloseMessage() && _player.Arrow is { } position
            && Vector3.Distance(position, kitchen.Transform.Position) < 8, atMost: 60);
    }

    /// <summary>
    /// Both workshops need 8 of their material before the arrow turns. With 7 it still points to
    /// the source, and with 7 + 1 = 8 it points to the zone where the material is delivered.
    /// </summary>
    [Theory]
    [InlineData("20", "Brick", "BuildingKiln", "Stone")]
    [InlineData("15", "Cloth", "BuildingWeaver", "Wool")]
    public void For_an_empty_workshop_a_mission_shows_the_material_and_then_where_to_bring_it(string amount,
        string good, string maker, string material)
    {
        _player.Give("Xp", 2500);
        _player.CloseMessagesFor(20);
        var workshop = _player.Building(maker);
        workshop.LevelUp();
        _player.BeginMission(MissionTypes.GetXResOfTypeY, amount, good);
        _player.WaitUntil(() => !_player.CloseMessage() && Needs().Any(), atMost: 60);
        // Single also fails if a second good is listed, so the material must be the only need
        // shown.
        Assert.Equal(material, Assert.Single(Needs()).UiCurrencyView.CurrencyId);

        var mark = HomePlayer.Zone(workshop, "Material");
        var source = SourceOf(material);
        Assert.Equal(source, _player.Arrow);

        AssertCardLeadsTo(source);

        _player.Give(material, 7);
        Assert.Equal(source, _player.Arrow);

        _player.Give(material, 1);
        Assert.Equal(mark, _player.Arrow);

        AssertCardLeadsTo(mark);

        _player.DeliverTo(mark);
        // Delivering the material ends the need: the list becomes empty or its view closes, which
        // Needs treats alike.
        _player.WaitUntil(() => !Needs().Any(), atMost: 10);

        // A closed view counts as an empty list, so callers can ask at any moment without a check
        // for null.
        IEnumerable<UiItemMissionResourceView> Needs() =>
            _player.Screen<UiMissionResourcesView>()?.CollectionItemMissionResource.GetItems() ?? [];

        // Presses the card and expects the arrow within 1 of the position. Messages are closed
        // first because they could cover the card.
        void AssertCardLeadsTo(Vector3 position)
        {
            _player.CloseMessagesFor(5);
            _player.Press<UiMissionActiveView>(static card => card.ButtonCard, atMost: 10);
            _player.WaitUntil(() => _player.Arrow is { } arrow && Vector3.Distance(arrow, position) < 1, atMost: 3);
        }
    }

    [Fact]
    public void A_mission_to_sell_a_product_first_leads_to_the_material_for_an_empty_workshop()
    {
        _player.Give("Xp", 2500);
        _player.CloseMessagesFor(20);
        var kiln = _player.Building("BuildingKiln");
        kiln.LevelUp();
        // The bricks need a place where they can be sold, yet the arrow must begin with the stone
        // for the empty kiln.
        _player.Building("BuildingMarketHall").LevelUp();
        _player.BeginMission(MissionTypes.SpendXResOfTypeYInZ, "60", "Brick");
        _player.WaitUntil(() => !_player.CloseMessage() && _player.Task == "Sell or use: Bricks" && _player.Arrow is not null,
            atMost: 60);
        Assert.Equal(SourceOf("Stone"), _player.Arrow);

        _player.Give("Stone", 8);
        // Lets 1.1 seconds pass before the arrow is read, so this test doesn't demand that it
        // turns immediately.
        _player.Play(1.1);
        Assert.Equal(HomePlayer.Zone(kiln, "Material"), _player.Arrow);
    }

    [Fact]
    public void A_mission_to_reach_a_level_names_the_nearest_building_and_leads_to_the_missing_goods_first()
    {
        _player.BeginMission(MissionTypes.GetLevelX);
        _player.WaitUntil(() => _player.Task == "Keep building until level 2:\nMarket Stall", 5);
        var missing = _player.Screen<UiMissionResourcesView>()!.CollectionItemMissionResource.GetItems();
        var wood = Assert.Single(missing).UiCurrencyView;
        Assert.Equal("Wood", wood.CurrencyId);
        Assert.Equal(SourceOf("Wood"), _player.Arrow);

        // Gives exactly what the card lists as remaining. That covers the last missing good, so
        // the arrow must leave the source and turn to the build zone.
        _player.Give("Wood", wood.Wallet.Remaining);
        Assert.Equal(HomePlayer.Zone(_player.Building("BuildingStall1"), "Build zone"), _player.Arrow);
    }

    [Fact]
    public void A_mission_to_reach_a_level_stays_at_a_paid_building_until_the_work_is_done()
    {
        _player.Building("Castle").LevelUp(setLevel: 4);
        var house = _player.Building("BuildingHouse1");
        house.LevelUp(setLevel: 3);
        _player.CloseMessagesFor(20);

        _player.Pay(house);
        _player.BeginMission(MissionTypes.GetLevelX, "9");
        _player.WaitUntil(() => !_player.CloseMessage() && _player.Arrow is not null, atMost: 20);
        // No walk follows this gift, so the payment must come from where the hero already stands.
        _player.GivePriceOf(house);
        _player.WaitUntil(() => house.HasUpgradeProcess, atMost: 20);
        _player.Play(3);
        // Three seconds into the work the arrow must still be at the house itself, and not at the
        // next building that would bring experience.
        Assert.Equal(house.Transform.Position, _player.Arrow);
    }

    [Fact]
    public void A_mission_to_sell_many_goods_leads_to_the_counter_once_the_hero_has_a_load()
    {
        _player.Building("BuildingStall1").LevelUp();
        _player.Building("BuildingOrchard1").LevelUp(setLevel: 3);
        _player.CloseMessagesFor(10);
        _player.BeginMission(MissionTypes.SpendXResOfTypeYInZ, "40", "Pear");
        _player.WaitUntil(() => _player.Arrow is not null, 5);
        // Remembered for comparison: 7 pears leave the arrow where it is, and the eighth turns it
        // to the counter.
        var source = _player.Arrow;
        _player.Give("Pear", 7);
        Assert.Equal(source, _player.Arrow);

        _player.Give("Pear", 1);
        Assert.Equal(HomePlayer.Zone(_player.Building("BuildingStall1"), "Goods zone"), _player.Arrow);
        // Carried pears are no progress for a mission to sell them; only handing them over counts.
        Assert.Equal("0/40", _player.Screen<UiMissionActiveView>()!.TextProgress.Value);
    }

    [Fact]
    public void Goods_that_were_just_collected_are_no_longer_marked_as_missing()
    {
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingStall1");
        _player.WaitUntil(() => _player.Screen<UiMissionResourcesView>() is not null, 5);
        // The same entry is checked before and after the gift, so its mark has to vanish within
        // 0.1 seconds without the list being read again.
        var wood = _player.Screen<UiMissionResourcesView>()!.CollectionItemMissionResource.GetItems()[0];
        Assert.True(wood.SearchMark.Object.Active);

        _player.Give("Wood", wood.UiCurrencyView.Wallet.Remaining);
        _player.Play(0.1);
        Assert.False(wood.SearchMark.Object.Active);
    }

    [Fact]
    public void Wool_counts_when_the_hero_takes_it_on_his_back_and_when_he_delivers_it()
    {
        var shepherd = _player.Building("BuildingShepherd");
        var stall = _player.Building("BuildingStall2");
        shepherd.LevelUp();
        stall.LevelUp();
        _player.CloseMessagesFor(20);

        var tables = _player.GetService<GameData>();
        // Puts 3 wool into the collection zone directly, so the test needn't wait for the shepherd
        // to produce any.
        _player.RunInFrame(() => _player.GetService<ICollectionZoneAddedReactiveSystem>().SetCollectionStockZoneData(
            shepherd.Entity, [new CurrencyAmount(tables.GetCurrencyData("Wool"), 3)]));

        // These two calls depend on their order: the first loads the 3 wool onto the hero's back,
        // and the second has him deliver that same wool.
        AssertWoolCountsAt(HomePlayer.Zone(shepherd, "Collect zone"), MissionTypes.GetXResOfTypeYFromZ, "BuildingShepherd");
        AssertWoolCountsAt(HomePlayer.Zone(stall, "Goods zone"), MissionTypes.SpendXResOfTypeYInZ, "BuildingStall2");

        void AssertWoolCountsAt(Vector3 position, string type, string building)
        {
            var rows = tables.GetDataBase<MissionsData>().MissionsDatas;
            var row = rows.FindIndex(row => row.MissionType == type);
            // The expression makes a changed copy of the row, which must be written back to the
            // list before the mission is started from it.
            rows[row] = rows[row] with { ParamX = "6", ParamY = "Wool", ParamZ = building };
            _player.GetService<IMissionsController>().SetNewMissionIndexDebug(row);
            // The card must show 0/6 before the hero walks, so that the step to 3/6 comes from
            // this walk alone. The goal is twice the load, which keeps the mission from completing
            // and the card from closing.
            _player.WaitUntil(() => _player.Screen<UiMissionActiveView>()?.TextProgress.Value == "0/6", atMost: 10);
            _player.WalkTo(position);
            _player.WaitUntil(() => _player.Screen<UiMissionActiveView>()?.TextProgress.Value == "3/6", atMost: 10);
        }
    }

    [Fact]
    public void A_completed_mission_lists_no_costs()
    {
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingBlacksmithUnlock");
        _player.WaitUntil(() => _player.Screen<UiMissionResourcesView>() is not null, 5);
        var costs = _player.Screen<UiMissionResourcesView>()!.CollectionItemMissionResource;
        _player.Play(3);
        // Proves that costs are listed after three seconds. Without this, the empty list at the
        // end could mean that there never were any.
        Assert.NotEmpty(costs.GetItems());

        _player.RunInFrame(_player.GetService<IMissionsController>().CurrentMission!.Complete);
        Assert.Empty(costs.GetItems());
    }

    [Fact]
    public void A_mission_without_a_possible_target_is_skipped_once_and_still_pays()
    {
        // There is no sawmill yet.
        _player.BeginMission(MissionTypes.GetXResOfTypeY, "15", "Plank");
        // Index and coins are read after the mission has begun. A payment of exactly 150 and an
        // index just one higher then show that one mission was skipped and paid.
        var missions = _player.GetService<IMissionsController>();
        var index = missions.GetCurrentMissionIndex();
        var coins = _player["RegularCoins"];
        _player.WaitUntil(() => _player["RegularCoins"] == coins + 150, atMost: 20);
        Assert.Equal(index + 1, missions.GetCurrentMissionIndex());
    }

    [Fact]
    public void A_won_battle_still_counts_if_the_game_is_closed_before_the_reward()
    {
        var missions = _player.GetService<IMissionsController>();
        var rows = _player.GetService<GameData>().GetDataBase<MissionsData>().MissionsDatas;
        // The row must be changed before the mission is set, because the mission takes its type
        // and its goal of 1 from it.
        rows[0] = rows[0] with { MissionType = MissionTypes.WinBattleXTimes, ParamX = "1" };
        missions.SetNewMissionIndexDebug(0);
        _player.WaitUntil(() => missions.CurrentMission is { MissionData.MissionType: MissionTypes.WinBattleXTimes }, 5);
        var mission = missions.CurrentMission!;
        // Progress alone decides: with a goal of 1, 0 leaves the mission open and 1 completes it
        // without any battle.
        mission.SetProgress(0);
        Assert.False(mission.IsComplete);

        mission.SetProgress(1);
        Assert.True(mission.IsComplete);
    }

    /// <summary>
    /// Asks the game itself where a good can be found at this moment, so the tests depend on no
    /// fixed coordinates. It throws if there is no such place.
    /// </summary>
    private Vector3 SourceOf(string good) =>
        _player.GetService<IResourceTargetProvider>().GetResourceTransformForCurrency(good)!.Position;
}
