/*
 * Fills a single upgrade card with fixed sample values: level 2 going to 3 for 1250 regular coins.
 * Fill leaves the maximum level mark off, and the step appended to the inherited ones switches it
 * on.
 */
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class UpgradeCard : ScreenExhibit<UiButtonsUpgradeView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
        base.Steps().Append(new ExhibitStep("Locked", () => View.MaxLevel.Active = true));

    protected override void Fill(UiButtonsUpgradeView view)
    {
        view.StatCaption.Value = Samples.Text("general_level");
        view.StatCurrent.Value = "2";
        view.StatNext.Value = "3";
        view.TextGain.Value = $"{Samples.Text("ui_buildingaccent_customers")}: +1";
        view.CurrencyView.Set(GameData.GetCurrencyData(GameData.REGULAR_COINS), 1250);
        view.TextNeed.Value = $"{Samples.Text("general_need")} {Samples.Text("general_lvl")}";
        view.TextLevelNumber.Value = "3";
        view.MaxLevel.Active = false;
    }
}
