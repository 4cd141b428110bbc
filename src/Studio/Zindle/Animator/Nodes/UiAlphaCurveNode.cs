/*
 * Sets the same opacity on two arrays of components, which OnBegin looks up again whenever the
 * clip begins or loops. Each array falls back to the root separately, so a node with only
 * CanvasGroupPaths also fades the root's own graphic.
 */
namespace Zindle.Animator.Nodes;

/// <summary>Fades groups and single images. Without paths, it fades the animator's own.</summary>
public sealed class UiAlphaCurveNode : Node
{
    /// <summary>The opacity over time. Takes precedence over <see cref="FromToValue"/>.</summary>
    public Curve? Curve { get; init; }

    public Range FromToValue { get; init; } = (0, 1);

    public string[] CanvasGroupPaths { get; init; } = [];

    public string[] GraphicPaths { get; init; } = [];

    public override IZindleAnimation Create() => new Animation(this);

    private sealed class Animation(UiAlphaCurveNode node) : IZindleAnimation
    {
        private IHasAlpha[] _canvasGroups = [];
        private IHasColor[] _graphics = [];

        public void OnBegin(Transform root)
        {
            _canvasGroups = ZindleAnimatorUtils.FindComponents<IHasAlpha>(root, node.CanvasGroupPaths);
            _graphics = ZindleAnimatorUtils.FindComponents<IHasColor>(root, node.GraphicPaths);
            // Applies the starting opacity at once, as the clip schedules its updates only after
            // OnBegin.
            OnUpdate(0, root);
        }

        public void OnUpdate(float time, Transform root)
        {
            // Only the range is clamped: with (0, 1), a time of 1.1 gives 1. The curve receives
            // the time as it is.
            var alpha = node.Curve?.At(time) ?? node.FromToValue.At(Math.Clamp(time, 0, 1));
            foreach (var group in _canvasGroups)
                group.Alpha = alpha;
            foreach (var graphic in _graphics)
                graphic.Color = graphic.Color.WithAlpha(alpha);
        }
    }
}
