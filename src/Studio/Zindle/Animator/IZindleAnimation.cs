namespace Zindle.Animator;

/// <summary>The effect of one node of a clip on one animator.</summary>
public interface IZindleAnimation
{
    /// <summary>Called once, before the clip is played for the first time.</summary>
    void Initialize(Transform root)
    {
    }

    /// <summary>Called after the clip's delay, and again at the start of each loop.</summary>
    void OnBegin(Transform root);

    /// <summary>
    /// Duration in seconds, for clips with <see cref="ZindleAnimationClip.DynamicDuration"/>. It is -1 if the node has
    /// none.
    /// </summary>
    float GetDuration(Transform root) => -1;

    /// <param name="time">From 0 to 1, eased. Some easing functions go beyond this range.</param>
    void OnUpdate(float time, Transform root);
}

/// <summary>The settings of a node, which all animators that play its clip share.</summary>
public interface IZindleAnimationNode
{
    IZindleAnimation Create();
}

/// <summary>Replaces a missing node. Does nothing.</summary>
public sealed class ZindleAnimationStub : IZindleAnimation
{
    public static readonly ZindleAnimationStub Instance = new();

    private ZindleAnimationStub()
    {
    }

    public void OnBegin(Transform root)
    {
    }

    public void OnUpdate(float time, Transform root)
    {
    }
}
