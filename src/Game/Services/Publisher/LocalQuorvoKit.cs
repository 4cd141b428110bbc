using Engine.Loop;
using Game.UiViews;
using R3;

namespace Game.Services.Publisher;

/// <summary>
/// Nobody advertises on a desktop, so nothing interrupts the game. What an advertisement would earn is earned by a
/// moment of rest: much of the economy hangs on it.
/// </summary>
public sealed class LocalQuorvoKit(UiRestView uiRestView, GameLoop loop) : IQuorvoKit
{
    private const float RestSeconds = 5;

    public bool IsInterstitialAvailable(string place) => false;

    public bool ShowInterstitial(string place, Action onCloseCallback)
    {
        loop.Timers.NextFrame(onCloseCallback);
        return false;
    }

    public bool IsRewardedAvailable(string place) => !uiRestView.Object.Active;

    public void ShowRewarded(string place, Action<bool> onCloseCallback)
    {
        if (!IsRewardedAvailable(place))
        {
            loop.Timers.NextFrame(() => onCloseCallback(false));
            return;
        }

        var hold = loop.Clock.Hold();
        uiRestView.Begin(RestSeconds).Take(1).Subscribe(isEarned =>
        {
            hold.Dispose();
            onCloseCallback(isEarned);
        });
    }
}
