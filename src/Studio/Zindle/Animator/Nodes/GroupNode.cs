/*
 * Plays several nodes as one. Create makes a separate animation for each child, and the group
 * forwards each call to them in list order, with the same time and root.
 */
namespace Zindle.Animator.Nodes;

public sealed class GroupNode : Node
{
    public List<IZindleAnimationNode?> Nodes { get; init; } = [];

    /// <summary>
    /// A null entry becomes the shared stub, so the loops below need no null checks.
    /// </summary>
    public override IZindleAnimation Create() =>
        new Group([.. Nodes.Select(node => node?.Create() ?? ZindleAnimationStub.Instance)]);

    private sealed class Group(IZindleAnimation[] animations) : IZindleAnimation
    {
        public void Initialize(Transform root)
        {
            foreach (var animation in animations)
                animation.Initialize(root);
        }

        public void OnBegin(Transform root)
        {
            foreach (var animation in animations)
                animation.OnBegin(root);
        }

        public void OnUpdate(float time, Transform root)
        {
            foreach (var animation in animations)
                animation.OnUpdate(time, root);
        }
    }
}
