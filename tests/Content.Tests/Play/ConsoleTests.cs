using Engine.Ui;
using Game.UiViews.Console;
using Libs.OpenUI;

namespace Content.Tests.Play;

public sealed class ConsoleTests
{
    [Fact]
    public void Developers_open_a_console_and_help_themselves()
    {
        using var player = new HomePlayer(isDebug: true);
        player.Happen(player.Ask<UiDebugConsoleViewPresenter>().Switch);
        player.Press<UiDebugConsoleView>(static console => Named(console.Pages, "Resources"), atMost: 5);
        player.Press<UiDebugConsoleView>(static console => Named(console.Entries, "+500 of all"), atMost: 5);
        player.Play(0.5);
        Assert.Equal((500, 500), (player["Wood"], player["Stone"]));

        player.Press<UiDebugConsoleView>(static console => Named(console.Pages, "Missions"));
        player.Press<UiDebugConsoleView>(static console => Named(console.Entries, "Mission 5"), atMost: 5);
        player.Play(0.5);
        Assert.StartsWith("5: ", player.Screen<UiDebugConsoleView>()!.Entries.GetItems()[0].Caption.Value);

        foreach (var page in player.Screen<UiDebugConsoleView>()!.Pages.GetItems().Select(static item => item.Caption.Value).ToList())
            player.Press<UiDebugConsoleView>(console => Named(console.Pages, page), atMost: 5);
        Assert.Equal("", string.Join('\n', player.Errors));
    }

    private static Button? Named(UiCollection<UiDebugEntryView> list, string name) =>
        list.GetItems().FirstOrDefault(item => item.Caption.Value == name)?.Button;
}
