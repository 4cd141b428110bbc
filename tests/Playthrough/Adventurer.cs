using Content.Tests.Play;
using Engine.Scenes;
using Game.Models.Buildings;
using Game.Models.Character;
using Game.Models.Currency;
using Game.Models.Missions;
using Game.ObjectComponents.Buildings;
using Game.Settings;
using Game.UiViews;

namespace Playthrough;

/// <summary>Does what his task asks for, by stick and clicks.</summary>
internal sealed class Adventurer(HomePlayer player)
{
    private const int MostBlows = 30;

    private readonly Settler _settler = new(player);

    public int Level => _settler.Level;

    public int Wins { get; private set; }

    public int Defeats { get; private set; }

    /// <summary>What he did last.</summary>
    public IEnumerable<string> Diary => _settler.Diary.TakeLast(12);

    /// <summary>One errand.</summary>
    public void Follow(MissionData task)
    {
        _settler.Answer();
        switch (task.MissionType)
        {
            case "Pickup_Interactive_Object_X" when player.Has(task.ParamX):
                player.WalkTo(player.Thing(task.ParamX) + new System.Numerics.Vector3(0, 0, -1.4f));
                player.Play(3);
                break;
            case "Get_X_ResOfType_Y" or "Get_X_ResOfType_Y_Tutorial" or "Get_X_ResOfType_Y_From_Z":
                _settler.Fetch(new CurrencyAmount(player.Ask<GameData>().GetCurrencyData(task.ParamY), player[task.ParamY] + 5));
                break;
            case "Spend_X_ResOfType_Y_In_Z" or "Spend_X_ResOfType_Y_In_Z_Tutorial":
                Bring(task.ParamY, task.ParamZ);
                break;
            case "GotoIsland_X" or "Attack_X_Times" or "WinBattle_X_Times":
                Battle();
                break;
            case "Open_X_Chests":
                OpenChest();
                break;
            default:
                _settler.Work(task.ParamX);
                break;
        }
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
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 20);
        player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap, atMost: 20);
        player.WaitUntil(() => player.Has("Battle zone"), 30);
        player.Play(8);
        player.StartBattle();
        for (var i = 0; i < MostBlows && !IsOver; i++)
        {
            var raider = player.All<CharacterView>().Where(static unit => unit is { HasInit: true, IsEnemy: true })
                .MinBy(unit => System.Numerics.Vector3.Distance(unit.Transform.Position, player.Hero.Transform.Position));
            player.FightAt(player.Has("Capture zone") ? player.Thing("Capture zone") : raider?.Transform.Position ?? player.Hero.Transform.Position);
        }

        if (player.Shown<UiVictoryView>() is not null)
        {
            Wins++;
            player.Press<UiVictoryView>(static result => result.ButtonClose, atMost: 15);
        }
        else
        {
            Defeats++;
            player.Press<UiDefeatView>(static result => result.ButtonClose, atMost: 60);
        }

        player.WaitUntil(() => player.Has("Journey zone"), 40);
        player.Play(10);
    }

    private bool IsOver => player.Shown<UiVictoryView>() is not null || player.Shown<UiDefeatView>() is not null;
}
