using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Game.Units;

/// <summary>
/// Plays an effect of the level at a given time of a clip. The animated object needs an <see cref="AnimationHelper"/>.
/// </summary>
public sealed class CreateVfxEffectNode : AExecuteEventNode
{
    public required Template VfxTemplate { get; init; }

    /// <summary>Path of the helper below the animator's object. Empty for the object itself.</summary>
    public string AnimationHelperPath { get; init; } = "";

    /// <summary>Path of the object at which the effect is created. The default is the object of the helper.</summary>
    public string? ParentTransformPath { get; init; }

    public bool AttachToParent { get; init; }

    public bool AlignWithParent { get; init; }

    public override IZindleAnimation Create() => new Animation(this);

    private sealed class Animation(CreateVfxEffectNode node) : AEventAnimation(node)
    {
        private AnimationHelper? _helper;
        private Transform? _parent;

        public override void Initialize(Transform root)
        {
            ZindleAnimatorUtils.TryFindComponent(root, node.AnimationHelperPath, out _helper);
            _parent = node.ParentTransformPath is { } path ? ZindleAnimatorUtils.FindTransform(root, path) : null;
        }

        protected override void OnEvent(Transform root)
        {
            if (_helper is { } helper && helper.CheckRenderIsVisible())
                helper.VfxCreate(node.VfxTemplate, _parent ?? helper.Transform, !node.AttachToParent, node.AlignWithParent);
        }
    }
}
