namespace Game.UiViews;

/// <summary>
/// Many people click a gift away with several clicks. Under it lies what they have just bought, and it isn't bought again
/// until they have come to rest.
/// </summary>
public sealed class PurchasePause(GameLoop loop)
{
    private const double SecondsAfterGift = 1;
    private const double SecondsAfterClick = 0.6;

    private double _end;

    /// <summary>What was bought has been shown.</summary>
    public void Begin() => _end = loop.Clock.UnscaledTime + SecondsAfterGift;

    /// <summary>Asked with each click: one that comes too early makes the pause longer.</summary>
    public bool Swallows()
    {
        if (loop.Clock.UnscaledTime >= _end)
            return false;
        _end = Math.Max(_end, loop.Clock.UnscaledTime + SecondsAfterClick);
        return true;
    }
}
