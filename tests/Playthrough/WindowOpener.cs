using Content.Tests.Play;
using Game.Ui;
using Game.UiViews;

namespace Playthrough;

/// <summary>The buttons of the bottom bar, each of which opens a window.</summary>
internal sealed class WindowOpener(HomePlayer player)
{
    /// <returns>False if the window isn't unlocked yet.</returns>
    public bool Open<T>(Func<UiBottomButtonsView, UiActivityButtonView> door) where T : UiView
    {
        player.CloseAllMessages();
        if (player.Screen<UiBottomButtonsView>() is not { } bar || !door(bar).Button.Object.IsActiveInHierarchy)
            return false;

        player.Press<UiBottomButtonsView>(bar => door(bar).Button, atMost: 5);
        if (!player.Until(() => player.Screen<T>() is not null, 5))
            return false;

        player.Play(1);
        return true;
    }
}
