using Content.Tests.Play.Conditions;
using Game.Online;
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Closes messages and windows that open by themselves.</summary>
public static class Messages
{
    /// <summary>Every window that can be closed has a button with one of these names.</summary>
    private static readonly string[] CloseButtons = ["ButtonClose", "CloseBtn"];

    /// <summary>Collects the reward of a completed mission.</summary>
    public static void TakeReward(this HomePlayer player) =>
        player.Press<UiMissionDoneView>(static reward => reward.ButtonGetReward, atMost: 25);

    /// <summary>Closes the message about a new feature and opens its window, with the button that is pointed out then.</summary>
    public static void MeetNewFeature(this HomePlayer player)
    {
        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 60);
        player.Press<UiAccentHandView>(static hand => hand.ButtonClose, atMost: 5);
    }

    /// <summary>Closes the window of the technologies, which are unlocked with the second level of the castle.</summary>
    public static void MeetLessons(this HomePlayer player)
    {
        player.MeetNewFeature();
        player.Press<UiUpgradesCastleView>(static window => window.ButtonClose, atMost: 5);
    }

    /// <summary>
    /// Presses the main button of a popup, the button that a hand points at, or else the one that closes the window.
    /// </summary>
    /// <returns>Whether there was anything to press.</returns>
    public static bool CloseMessage(this HomePlayer player)
    {
        player.WaitForNewViews();
        var mainButtons = player.Loop.Stage.FindAll<Selectable>()
            .Where(static button => button.IsDefaultButton && !IsInWorld(button)).Reverse();

        // The break view pays its reward to players who wait, so it stays open.
        var closeButtons = from view in player.Loop.Stage.FindAll<UiView>().Where(static view => view is not UiBreakView)
                           from name in CloseButtons
                           select view.GetType().GetProperty(name)?.GetValue(view) as Selectable;
        Selectable?[] choices = [.. mainButtons, .. closeButtons];
        var button = choices.OfType<Selectable>().Select(choice => new ButtonAccessible("", () => choice))
            .FirstOrDefault(static choice => choice.Satisfied());
        if (button is null)
            return false;

        player.Run(UiTest.Press(button, timeout: 0));
        return true;
    }

    /// <summary>
    /// Closes all popups and windows. The hero can't walk before that, and is hidden while a new building is presented.
    /// </summary>
    public static void CloseAllMessages(this HomePlayer player)
    {
        while (player.CloseMessage() || !player.HasHero)
            player.Play(0.5);
    }

    /// <summary>Closes messages until the view opens.</summary>
    public static void CloseMessagesUntil<T>(this HomePlayer player, double atMost) where T : UiView => player.WaitUntil(() =>
    {
        if (player.Screen<T>() is not null)
            return true;

        player.CloseMessage();
        return false;
    }, atMost, typeof(T).Name);

    /// <summary>
    /// Closes everything that opens in this time, and waits until the camera has shown everything that was unlocked.
    /// </summary>
    public static void CloseMessagesFor(this HomePlayer player, double seconds)
    {
        player.Until(() =>
        {
            player.CloseMessage();
            return false;
        }, seconds);

        // What a message announces is only shown a moment after it was closed.
        while (player.Until(CloseMessageOrWatchCamera, atMost: 0.5)
            && player.Until(() => !CloseMessageOrWatchCamera(), atMost: 60))
        {
        }

        // Returns false when there is neither a message nor a flight of the camera.
        bool CloseMessageOrWatchCamera() =>
            player.CloseMessage() || player.GetService<ITargetCameraController>().IsBlockFollowToLeader;
    }

    /// <summary>Prices in the world don't block the player, so they need no answer.</summary>
    private static bool IsInWorld(Selectable button) => button.Object.GetInParents<Canvas>() is { IsInWorld: true };
}
