/*
 * Describes a clip event that plays a pooled effect at a transform below the animator's root. The
 * node holds only settings. Create makes an Animation, which looks up the transform once in
 * Initialize and uses it in OnEvent, so Initialize must run first.
 */
using Zindle.Animator;
using Zindle.Animator.Nodes;
using Zindle.Vfx;

namespace Game.Utils.ZindleAnimatorNodes;

/// <summary>Plays an effect at a given time of a clip.</summary>
public sealed class CreateVfxEffectNode : AExecuteEventNode
{
    public required Template<VfxObject> Template { get; init; }

    /// <summary>Path below the animator's object. Empty for the object itself.</summary>
    public string ParentTransformPath { get; init; } = "";

    public bool AttachToParent { get; init; }

    public bool AlignWithParent { get; init; }

    public override IZindleAnimation Create() => new Animation(this);

    private sealed class Animation(CreateVfxEffectNode node) : AEventAnimation(node)
    {
        private Transform? _parentTransform;

        public override void Initialize(Transform root) =>
            _parentTransform = ZindleAnimatorUtils.FindTransform(root, node.ParentTransformPath);

        protected override void OnEvent(Transform root)
        {
            // If the transform is null or was destroyed since Initialize, no effect is taken from
            // the pool.
            if (_parentTransform.Exists())
                VfxPool.Instance.Play(node.Template, _parentTransform, node.AlignWithParent, node.AttachToParent);
        }
    }
}
