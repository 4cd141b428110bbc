namespace Zindle.Animator.Nodes;

public abstract class Node : IZindleAnimationNode
{
    public abstract IZindleAnimation Create();
}
