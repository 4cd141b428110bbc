namespace Zindle.Animator;

/// <summary>Whom a played clip tells about its events and its end.</summary>
public readonly struct PlayContext(Action<ClipInfo> onClipComplete, Action<int> onEvent, Action? onComplete)
{
    private readonly Action<ClipInfo>? _onClipComplete = onClipComplete;
    private readonly Action? _onComplete = onComplete;

    public readonly Action<int>? OnEvent = onEvent;

    public void Complete(ClipInfo clipInfo)
    {
        _onClipComplete?.Invoke(clipInfo);
        _onComplete?.Invoke();
    }
}
