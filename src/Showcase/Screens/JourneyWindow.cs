/*
 * Fills the campaign map view with fixed sample data: an enemy level, a story text, two rewards,
 * an army of two soldier kinds and the energy display. RootAlone is hidden in Fill, and the extra
 * step swaps it with RootArmy, so the view changes from an army to none.
 */
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class JourneyWindow : ScreenExhibit<UiBattleActivateMapView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Without soldiers", () =>
        {
            View.RootArmy.Active = false;
            View.RootAlone.Active = true;
            // Changes only the look of the button; whether it reacts to a press isn't touched
            // here.
            View.ButtonBattleActivateMap.Body!.Desaturation = 0.75f;
        }, 0.3f),
    ];

    protected override void Prepare(Scene scene) => new CastleMap().Build(scene);

    protected override void Fill(UiBattleActivateMapView view)
    {
        // One picture serves both the energy amount and the battle cost below. The lookup must
        // succeed, because its result is used without a null check.
        var energy = GameData.GetCurrencyData("BattleEnergy")!.IconBg;
        view.TextIsland.Value = $"{Samples.Text("general_level_enemy")} 3";
        view.TextStory.Value = Samples.Text("story_island_21");
        view.CollectionReward.AddItem().Set(GameData.GetIcon(GameData.REGULAR_COINS), "320");
        view.CollectionReward.AddItem().Set(GameData.GetIcon(GameData.CROWN), "8");
        view.CollectionArmy.AddItem().Set(GameData.GetIcon("SoldierMilitia"), "5");
        view.CollectionArmy.AddItem().Set(GameData.GetIcon("SoldierArcher"), "3");

        view.UiResourceItemEnergyView.ImageIcon.Picture = energy;
        view.UiResourceItemEnergyView.TextAmount.Value = "3/5";
        view.UiResourceItemEnergyView.TextCaptionTimerReset.Value = Samples.Text("ui_map_more").Replace("{0}", "08:12");
        view.UiCurrencyViewBattleCost.Set(energy, "1");

        view.TextTraining.Value = Samples.Text("ui_map_training", Samples.Text("upgrade_caption_Damage"), "00:42");
        view.HomeBtn.Object.Active = false;
        view.RootAlone.Active = false;
        view.ButtonTickets.Object.Active = false;
        view.ButtonReward.Object.Active = false;
    }
}
