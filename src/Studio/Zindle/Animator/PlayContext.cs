namespace Zindle.Animator;

/// <summary>Whom a played clip tells about its events and its end.</summary>
/// <param name="isUnscaled">The clip goes on while game time is held.</param>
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
