/*
 * Fills the ad indication with a sample inactivity value and a sample event name.
 */
using Game.UiViews.Console;

namespace Showcase.Screens;

public sealed class DebugIndication : ScreenExhibit<UiDebugAdIndicationView>
{
    protected override void Fill(UiDebugAdIndicationView view)
    {
        view.TextInputInactivity.Value = "7";
        view.TextAdEventName.Value = "ad_interstitial_home";
    }
}
