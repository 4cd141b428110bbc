using R3;

namespace Game.World;

/// <summary>What the player is shown without asking for it, in the order in which waiting ones are shown.</summary>
public enum Presentation
{
    /// <summary>
    /// What follows directly from something that the player has seen or done, such as the card of a new building or an item
    /// that he has found.
    /// </summary>
    Card,

    /// <summary>An upgrade that is paid for.</summary>
    Upgrade,

    /// <summary>A new building that the camera shows.</summary>
    Construction,

    /// <summary>A new plot, or another place that the camera visits.</summary>
    Plot,

    /// <summary>A new level.</summary>
    Level,

    /// <summary>New tasks and questions.</summary>
    News,

    /// <summary>A new button or chest.</summary>
    Feature,

    /// <summary>An offer of the shop.</summary>
    Offer,
}

/// <summary>
/// Decides what the player is shown next, and waits until the camera is at the hero and no window needs an answer. The queue
/// isn't saved. What the player hasn't seen when he leaves is added again when he is back.
/// </summary>
public sealed class PresentationQueue(SignalBus signalBus, ITargetCameraController targetCameraController, GameLoop loop)
    : IInitialize, ITick
{
    private readonly List<Entry> _entries = [];
    private readonly List<Presentation> _holds = [];

    /// <summary>Holds the queue until the player has control of the hero.</summary>
    public void Initialize()
    {
        var hold = Hold();
        signalBus.Subscribe<SignalLevelPrepareComplete>(hold.Dispose);
    }

    /// <summary>Adds a presentation to the queue.</summary>
    /// <param name="show">
    /// Shows the presentation. Called once. It should move the camera, open a window or hold the other presentations.
    /// </param>
    /// <param name="delay">Minimum time before the presentation, in seconds. Later kinds wait as well.</param>
    /// <returns>Removes the presentation from the queue when it is disposed.</returns>
    public IDisposable Add(Presentation kind, Action show, float delay = 0)
    {
        var entry = new Entry(kind, loop.Clock.UnscaledTime + delay, show);
        _entries.Add(entry);
        return Disposable.Create(() => _entries.Remove(entry));
    }

    /// <summary>Keeps the others waiting until the returned object is disposed.</summary>
    /// <param name="first">The first kind that has to wait. Those before it are still shown.</param>
    public IDisposable Hold(Presentation first = Presentation.Card)
    {
        _holds.Add(first);
        return Disposable.Create(() => _holds.Remove(first));
    }

    /// <summary>
    /// Shows the next one of this kind at once, before all others and without returning to the hero. For tours of the camera.
    /// </summary>
    /// <returns>False if there is none, or if it has to wait.</returns>
    public bool TryContinue(Presentation kind) =>
        TryShow(_entries.Where(entry => entry.Kind == kind).MinBy(static entry => entry.Due));

    public void Tick()
    {
        if (_entries.Count == 0 || targetCameraController.IsBlockFollowToLeader)
            return;

        var next = _entries.MinBy(static entry => (entry.Kind, entry.Due))!;

        // An entry isn't shown in the frame in which it was added: new levels and buildings unlock plots one frame later, and
        // these come first.
        if (next.Due < loop.Clock.UnscaledTime)
            TryShow(next);
    }

    private bool TryShow(Entry? next)
    {
        if (next is null || _holds.Exists(first => first <= next.Kind) || IsBehindWindow(next.Kind))
            return false;

        _entries.Remove(next);
        try
        {
            next.Show();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, next.Show.Target);
        }

        return true;
    }

    /// <summary>
    /// New levels and later kinds open windows themselves, so they also wait for one that the player may ignore.
    /// </summary>
    private bool IsBehindWindow(Presentation kind)
    {
        var windows = loop.Module<FocusNavigator>();
        return kind < Presentation.Level ? windows.NeedsAnswer : windows.HasWindow;
    }

    private sealed record Entry(Presentation Kind, double Due, Action Show);
}
