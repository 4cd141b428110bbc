using Game.UiViews;

namespace Showcase.Screens;

public sealed class HintBubbles : ScreenExhibit<UiHintsView>
{
    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Building", () =>
            View.HintUpgradeBuildingView.ZindleAnimator.Play(UiHintUpgradeBuildingView.Clip), 2.5f);
    }

    protected override void Fill(UiHintsView view)
    {
        view.HintPurchasedShopItemView.Hide();
        view.HintSimpleNotificationView.TextCaption.Value = Samples.Text("lesson_sell");
        view.HintUpgradeBuildingView.TextCaption.Value = Samples.Text("building_description_BuildingScales");
    }
}
