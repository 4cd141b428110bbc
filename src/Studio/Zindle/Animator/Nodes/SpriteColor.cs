namespace Zindle.Animator.Nodes;

/// <summary>
/// Animates the colour or the opacity of images and models. The gradient takes precedence over the curve, and that over the
/// range.
/// </summary>
public sealed class SpriteColor : ATimeRangeNode
{
    public ColorTrack? ColorGradient { get; init; }

    public Curve? AlphaCurve { get; init; }

    public Range AlphaRange { get; init; } = (0, 1);

    /// <summary>Whether the animator's own image is included, too. Without paths, it always is.</summary>
    public bool UseRoot { get; init; }

    public string[] ImagePaths { get; init; } = [];

    public override IZindleAnimation Create() => new ColorAnimation(this);

    private sealed class ColorAnimation(SpriteColor node) : ATimeRangeAnimation(node)
    {
        private readonly List<IHasColor> _images = [];

        public override void Initialize(Transform root)
        {
            _images.AddRange(ZindleAnimatorUtils.FindComponents<IHasColor>(root, node.ImagePaths));
            if (node.UseRoot && root.Object.Get<IHasColor>() is { } rootImage)
                _images.Add(rootImage);
        }

        protected override void UpdateInternal(float time)
        {
            var alpha = node.AlphaCurve?.At(time) ?? node.AlphaRange.At(Math.Clamp(time, 0, 1));
            foreach (var image in _images)
                image.Color = node.ColorGradient?.At(time) ?? image.Color.WithAlpha(alpha);
        }
    }
}
