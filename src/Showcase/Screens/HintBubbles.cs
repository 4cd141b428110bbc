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
        view.HintSimpleNotificationView.TextCaption.Value = "Bring wood to the trade tent and take home the coins.";
        view.HintUpgradeBuildingView.TextCaption.Value = "Customers ask for more!";
    }
}
