using System.Numerics;
using Content.Tests.Play;
using Engine.Ui;
using Game.Models.Buildings;
using Game.Models.Character;
using Game.Models.Currency;
using Game.Models.Missions;
using Game.ObjectComponents.Buildings;
using Game.Settings;
using Game.UiViews;
using Libs.OpenUI;

namespace Playthrough;

/// <summary>Does what his task asks for, by stick and clicks.</summary>
internal sealed class Adventurer(HomePlayer player)
{
    private const int MostLessons = 20;
    private const int MostBlows = 60;

    private readonly Settler _settler = new(player);

    public int Level => _settler.Level;

    public int Wins { get; private set; }

    public int Defeats { get; private set; }

    /// <summary>What he did last.</summary>
    public IEnumerable<string> Diary => _settler.Diary.TakeLast(12);

    /// <summary>One errand.</summary>
    /// <param name="task">Null between two of them.</param>
    public void Follow(MissionData? task)
    {
        _settler.Answer();
        // Some rewards come by themselves.
        if (!player.Until(() => player.Screen<UiMissionDoneView>() is null, 4))
            player.TakeReward();
        switch (task?.MissionType)
        {
            case null:
                player.Play(1);
                break;
            case "Pickup_Interactive_Object_X" when player.Has(task!.ParamX):
                player.WalkTo(player.Thing(task.ParamX) + new Vector3(0, 0, -1.4f));
                player.Play(3);
                break;
            case "Get_X_ResOfType_Y" or "Get_X_ResOfType_Y_Tutorial" or "Get_X_ResOfType_Y_From_Z":
                Get(task.ParamY);
                break;
            case "Spend_X_ResOfType_Y_In_Z" or "Spend_X_ResOfType_Y_In_Z_Tutorial":
                Bring(task.ParamY, task.ParamZ);
                break;
            case "GotoIsland_X" or "Attack_X_Times" or "WinBattle_X_Times":
                Battle();
                break;
            case "UnlockBuildingByDestroyResource_X" when player.Arrow is not null:
                FollowArrow();
                break;
            case "Open_X_Chests":
                OpenChest();
                break;
            case "UpgradeSkill_X_ToLevel_Y" or "UpgradeSequence_X_ToLevel_Y":
                Grow(errands: 3);
                break;
            default:
                _settler.Work(task!.ParamX);
                break;
        }
    }

    private void Get(string good)
    {
        if (_settler.CanGet(good))
            _settler.Fetch(new CurrencyAmount(player.Ask<GameData>().GetCurrencyData(good), player[good] + 5));
        else if (player.Arrow is not null)
            FollowArrow();
        else
            _settler.Work();
    }

    private void FollowArrow()
    {
        if (player.Arrow is { } place)
            player.WalkTo(place);
        player.Play(4);
    }

    private void Bring(string good, string building)
    {
        if (player[good] == 0)
            _settler.Fetch(new CurrencyAmount(player.Ask<GameData>().GetCurrencyData(good), 10));
        else if (player.All<OcTradeTent>().Find(tent => tent.Object.GetInParents<BuildingView>()?.BuildingData.Id == building) is { } stall)
            player.WalkTo(stall.CollectTriggerZone!.Transform.Position);
        player.Play(3);
    }

    private void OpenChest()
    {
        if (player.Screen<UiShopView>() is null)
            player.Press<UiBottomButtonsView>(static doors => doors.ButtonShop.Button, atMost: 5);
        player.Press<UiShopView>(static shop => shop.CollectionShopChest.GetItems()[0].ButtonCommon, atMost: 5);
        player.Play(3);
    }

    private void Battle()
    {
        player.WalkTo(player.Thing("Journey zone"));
        player.Play(3);
        if (player.Screen<UiBattleActivateView>() is null || player.Screen<UiLevelUpView>() is not null)
            return;
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 20);
        player.WaitForScreen<UiBattleActivateMapView>();
        player.Play(2);
        if (!player.Screen<UiBattleActivateMapView>()!.ButtonBattleActivateMap.Object.Active)
        {
            // Strength comes back by itself.
            player.Press<UiBattleActivateMapView>(static map => map.ButtonClose, atMost: 20);
            Grow();
            return;
        }

        player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap, atMost: 20);
        player.WaitUntil(() => player.Has("Battle zone"), 30);
        player.Play(8);
        player.StartBattle();
        for (var i = 0; i < MostBlows && !IsOver; i++)
        {
            // Whoever has fallen is offered help that has its price.
            if (player.Shown<UiRewardBase>() is not null)
                player.Press<UiRewardBase>(static offer => offer.ButtonClose, atMost: 5);
            else if (player.HasHero)
                player.FightAt(player.Arrow ?? NearestFoe());
            else
                player.Play(2);
        }

        var hasWon = player.Shown<UiVictoryView>() is not null;
        if (hasWon)
        {
            Wins++;
            player.Press<UiVictoryView>(static result => result.ButtonClose, atMost: 15);
        }
        else
        {
            Defeats++;
            player.Press<UiDefeatView>(static result => result.ButtonClose, atMost: 60);
        }

        // Winners are shown where they could sail next.
        if (!player.Until(() => player.Has("Journey zone"), 15))
            player.Press<UiBattleActivateMapView>(static map => map.HomeBtn, atMost: 10);
        player.WaitUntil(() => player.Has("Journey zone"), 40);
        player.Play(10);
        if (!hasWon)
            Grow();
    }

    /// <summary>A stronger hero and army come of a richer holm.</summary>
    private void Grow(int errands = 20)
    {
        for (var i = 0; i < errands; i++)
            _settler.Work();
        Learn<UiUpgradesSkillsView>(static doors => doors.ButtonTools,
            static window => window.UiCharUpgradeView.CollectionCharUpgradeItem.GetItems()
                .SelectMany(static line => new[] { line.ButtonClaim, line.ButtonUpgrade }));
        Learn<UiUpgradesCastleView>(static doors => doors.ButtonCastle,
            static window => window.UiTabBuildingsView.CollectionUiItemCastleUpgradesHeader.GetItems()
                .SelectMany(static level => level.CollectionUiItemCastleUpgradesCastle.GetItems())
                .SelectMany(static lesson => new[] { lesson.ButtonClaim, lesson.ButtonUpgrade }));
    }

    /// <summary>Takes what he can pay, if the window is open to him yet.</summary>
    private void Learn<T>(Func<UiBottomButtonsView, UiActivityButtonView> door,
        Func<T, IEnumerable<Button>> lessons) where T : UiView
    {
        FollowHand();
        _settler.Answer();
        if (player.Screen<UiBottomButtonsView>() is not { } doors || !door(doors).Visual.Active)
            return;
        player.Press<UiBottomButtonsView>(doors => door(doors).Button, atMost: 5);
        if (!player.Until(() => player.Screen<T>() is not null, 5))
            return;
        player.Play(1);
        for (var i = 0; i < MostLessons && player.Screen<T>() is { } window && lessons(window).FirstOrDefault(player.CanPress) is { } lesson; i++)
        {
            player.Press<T>(_ => lesson, atMost: 5);
            player.Play(1);
        }

        _settler.Answer();
    }

    /// <summary>It points at what is new, and nothing else can be pressed meanwhile.</summary>
    private void FollowHand()
    {
        while (player.Screen<UiAccentHandView>() is not null)
        {
            player.Press<UiAccentHandView>(static hand => hand.ButtonClose, atMost: 5);
            player.Play(1);
        }
    }

    /// <summary>Nobody points at raiders who can be seen.</summary>
    private Vector3 NearestFoe()
    {
        var place = player.Hero.Transform.Position;
        return player.All<CharacterView>().Where(static unit => unit is { HasInit: true, IsEnemy: true })
            .Select(static unit => unit.Transform.Position).DefaultIfEmpty(place).MinBy(foe => Vector3.Distance(foe, place));
    }

    private bool IsOver => player.Shown<UiVictoryView>() is not null || player.Shown<UiDefeatView>() is not null;
}
