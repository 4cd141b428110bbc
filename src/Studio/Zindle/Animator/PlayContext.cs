namespace Zindle.Animator;

/// <summary>Callbacks for the events and the end of a clip.</summary>
/// <param name="isUnscaled">Whether the clip continues while the game is paused.</param>
public readonly struct PlayContext(
    Action<ClipInfo> onClipComplete, Action<int> onEvent, Action? onComplete, bool isUnscaled = false)
{
    private readonly Action<ClipInfo>? _onClipComplete = onClipComplete;
    private readonly Action? _onComplete = onComplete;

    public readonly Action<int>? OnEvent = onEvent;

    public readonly bool IsUnscaled = isUnscaled;

    public void Complete(ClipInfo clipInfo)
    {
        _onClipComplete?.Invoke(clipInfo);
        _onComplete?.Invoke();
    }
}
