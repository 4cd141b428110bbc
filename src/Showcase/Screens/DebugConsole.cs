/*
 * Fills the debug console with one caption for each name in two fixed lists, pages first and
 * entries second. The names are plain texts, and no action is attached to them here.
 */
using Game.UiViews.Console;

namespace Showcase.Screens;

public sealed class DebugConsole : ScreenExhibit<UiDebugConsoleView>
{
    private static readonly string[] Pages =
    [
        "Settings", "Engine", "Progress", "Resources", "Battle", "Missions", "Items", "Ads", "Offers", "Buffs", "Saves",
        "Support",
    ];

    private static readonly string[] Entries =
        ["+500 of all", "Remove all", "Build all buildings", "Restart the level", "RegularCoins: 1200", "Wood: 86"];

    protected override void Fill(UiDebugConsoleView view)
    {
        foreach (var page in Pages)
            view.Pages.AddItem().Caption.Value = page;
        foreach (var entry in Entries)
            view.Entries.AddItem().Caption.Value = entry;
    }
}
