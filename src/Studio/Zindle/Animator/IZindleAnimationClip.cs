namespace Zindle.Animator;

/// <summary>A clip as one animator plays it.</summary>
public interface IZindleAnimationClip
{
    string Key { get; }

    bool Initialized { get; }

    bool IsPlaying { get; }

    bool IsLoop { get; }

    float ElapsedTimeS { get; }

    static IZindleAnimationClip CreateStub(ClipInfo info) => new ZindleAnimationClipStub(info);

    void Initialize(Transform root);

    void Play(PlayContext context);

    /// <param name="dispose">
    /// Whether to stop without callbacks, even if the clip has <see cref="ZindleAnimationClip.CompleteOnKill"/>.
    /// </param>
    void Kill(bool dispose);
}

/// <summary>Replaces a missing clip. Completes as soon as it is played.</summary>
internal sealed class ZindleAnimationClipStub(ClipInfo clipInfo) : IZindleAnimationClip
{
    public string Key => clipInfo.Key;

    public bool Initialized => true;

    public bool IsPlaying => false;

    public bool IsLoop => false;

    public float ElapsedTimeS => 0;

    public void Initialize(Transform root)
    {
    }

    public void Play(PlayContext context) => context.Complete(clipInfo);

    public void Kill(bool dispose)
    {
    }
}
