namespace Zindle.Animator.Nodes;

public enum EMethodType : byte
{
    Play,
    Kill,
}

/// <summary>
/// Plays a clip on animators, or kills the one that they play. These are the animators at the paths or, without paths, the
/// one that plays this node.
/// </summary>
public sealed class ZindleAnimatorEventNode : AExecuteEventNode
{
    public string[] ZindleAnimatorPaths { get; init; } = [];

    public EMethodType MethodType { get; init; }

    public string ClipName { get; init; } = "";

    public override IZindleAnimation Create() => new EventAnimation(this);

    internal static void Call(ZindleAnimator animator, EMethodType method, string clipName)
    {
        if (method == EMethodType.Play)
            animator.PlayEvent(clipName);
        else
            animator.Kill();
    }

    private sealed class EventAnimation(ZindleAnimatorEventNode node) : AEventAnimation(node)
    {
        protected override void OnEvent(Transform root)
        {
            using var _ = ZindleAnimatorUtils.FindComponents(root, node.ZindleAnimatorPaths,
                out ReadOnlySpan<ZindleAnimator> animators);
            foreach (var animator in animators)
                Call(animator, node.MethodType, node.ClipName);
        }
    }
}

/// <summary>Plays a clip on groups of animators, or kills the one that they play.</summary>
public sealed class ZindleAnimatorEventNodeV2 : AComponentsExecuteEventNode<ZindleAnimator>
{
    public EMethodType MethodType { get; init; }

    public string ClipName { get; init; } = "";

    protected override void OnEvent(Transform root, ZindleAnimator component) =>
        ZindleAnimatorEventNode.Call(component, MethodType, ClipName);
}
