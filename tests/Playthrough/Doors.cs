using Content.Tests.Play;
using Game.Ui;
using Game.UiViews;

namespace Playthrough;

/// <summary>The buttons at the bottom, each of which leads into a window.</summary>
internal sealed class Doors(HomePlayer player)
{
    /// <returns>False while the window isn't open to him yet.</returns>
    public bool Open<T>(Func<UiBottomButtonsView, UiActivityButtonView> door) where T : UiView
    {
        player.AnswerAll();
        if (player.Screen<UiBottomButtonsView>() is not { } bar || !door(bar).Button.Object.IsActiveInHierarchy)
            return false;
        player.Press<UiBottomButtonsView>(bar => door(bar).Button, atMost: 5);
        if (!player.Until(() => player.Screen<T>() is not null, 5))
            return false;
        player.Play(1);
        return true;
    }
}
