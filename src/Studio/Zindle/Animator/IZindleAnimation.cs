namespace Zindle.Animator;

/// <summary>What one node of a clip does on one animator.</summary>
public interface IZindleAnimation
{
    /// <summary>Once, when the clip is played for the first time.</summary>
    void Initialize(Transform root)
    {
    }

    /// <summary>After the clip's delay, and again for every round.</summary>
    void OnBegin(Transform root);

    /// <summary>Seconds that the node needs, for clips that take their duration from their nodes; -1 needs none.</summary>
    float GetDuration(Transform root) => -1;

    /// <param name="time">From 0 to 1 and eased, so that it may go beyond both.</param>
    void OnUpdate(float time, Transform root);
}

/// <summary>A written node: settings, shared by all animators that play its clip.</summary>
public interface IZindleAnimationNode
{
    IZindleAnimation Create();
}

/// <summary>Does nothing, in place of a node that is missing.</summary>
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
