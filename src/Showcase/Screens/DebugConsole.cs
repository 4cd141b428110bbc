using Game.UiViews.Console;

namespace Showcase.Screens;

public sealed class DebugConsole : ScreenExhibit<UiDebugConsoleView>
{
    protected override void Fill(UiDebugConsoleView view)
    {
        foreach (var page in new[]
            { "Settings", "Engine", "Progress", "Resources", "Battle", "Missions", "Items", "Ads", "Offers", "Buffs", "Saves", "Support" })
        {
            view.Pages.AddItem().Caption.Value = page;
        }

        foreach (var entry in new[] { "+500 of all", "Remove all", "Build all buildings", "Restart the level", "RegularCoins: 1200", "Wood: 86" })
            view.Entries.AddItem().Caption.Value = entry;
    }
}
