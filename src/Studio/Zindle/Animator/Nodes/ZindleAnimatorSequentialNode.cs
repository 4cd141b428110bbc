namespace Zindle.Animator.Nodes;

/// <summary>Plays a clip on one animator after the other, for example to let the entries of a list pop in.</summary>
public sealed class ZindleAnimatorSequentialNode : ASequenceComponentNode<ZindleAnimator>
{
    public string ClipName { get; init; } = "";

    protected override void OnTurn(Transform root, ZindleAnimator component) => component.PlayEvent(ClipName);
}
