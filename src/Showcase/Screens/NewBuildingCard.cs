/*
 * Shows the card of a sawmill at level 1, without any upgrade rows. The extra step turns the same
 * card into an upgrade: it changes the level to 2 and adds two rows that compare a value before
 * and after.
 */
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The card for a building that was just finished or upgraded.</summary>
public sealed class NewBuildingCard : ScreenExhibit<UiBuildingAccentView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Grown", () =>
        {
            View.TextLevel.Value = "2";
            Add("ui_buildingaccent_collection_zone_capacity_increased", "20", "40");
            Add("ui_buildingaccent_production_currency_speed_increased", "+0%", "+25%");
        }, 0.3f),
    ];

    protected override void Fill(UiBuildingAccentView view)
    {
        view.TextCaption.Value = Samples.Text("building_caption_BuildingSawmill");
        view.TextCaptionUpgradeTitle.Value = Samples.Text("building_description_BuildingSawmill");
        view.TextLevel.Value = "1";
    }

    /// <summary>
    /// Appends a row and never clears the earlier ones, so running the step twice would list both
    /// changes twice.
    /// </summary>
    private void Add(string caption, string before, string after)
    {
        var row = View.CollectionUiItemBuildingUpgradeView.AddItem();
        row.TextCaptionUpgradeTitle.Value = Samples.Text(caption);
        row.TextValueBefore.Value = before;
        row.TextValueAfter.Value = after;
    }
}
