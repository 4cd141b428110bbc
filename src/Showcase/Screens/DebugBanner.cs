/*
 * Shows the debug banner as it is, since Fill sets nothing.
 */
using Game.UiViews.Console;

namespace Showcase.Screens;

public sealed class DebugBanner : ScreenExhibit<UiBannerDebug>
{
    protected override void Fill(UiBannerDebug view)
    {
    }
}
