using Zindle.Animator;
using Zindle.Animator.Nodes;
using Zindle.Vfx;

namespace Game.Utils.ZindleAnimatorNodes;

/// <summary>Shows an effect at one time of a clip.</summary>
public sealed class CreateVfxEffectNode : AExecuteEventNode
{
    public required Template<VfxObject> Template { get; init; }

    /// <summary>Below the animator's object; empty for itself.</summary>
    public string ParentTransformPath { get; init; } = "";

    public bool AttachToParent { get; init; }

    public bool AlignWithParent { get; init; }

    protected override void OnEvent(Transform root)
    {
        if (ZindleAnimatorUtils.FindTransform(root, ParentTransformPath) is { } parent)
            VfxPool.Instance.Play(Template, parent, AlignWithParent, AttachToParent);
    }
}
