using Game.UiViews;

namespace Showcase.Screens;

public sealed class JourneyWindow : ScreenExhibit<UiBattleActivateMapView>
{
    protected override void Fill(UiBattleActivateMapView view)
    {
        var energy = GameData.GetCurrencyData("BattleEnergy")!.Icon;
        view.TextIsland.Value = $"{Samples.Text("general_level_enemy")} 3";
        view.IslandPicture.Picture = GameData.GetIcon("Castle");
        view.StarsView.Stars[0].Object.Active = true;
        (view.UiResourceItemEnergyView.ImageIcon.Picture, view.UiResourceItemEnergyView.TextAmount.Value) = (energy, "3/5");
        view.UiResourceItemEnergyView.TextCaptionTimerReset.Value = "08:12";
        view.UiCurrencyViewBattleCost.Set(energy, "1");
        view.ButtonReward.Object.Active = view.ButtonTickets.Object.Active = view.HomeBtn.Object.Active = false;
    }
}
