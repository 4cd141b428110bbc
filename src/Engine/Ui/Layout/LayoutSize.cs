namespace Engine.Ui.Layout;

/// <summary>The size that an element requests on one axis.</summary>
/// <param name="Flexible">Weight by which a layout distributes its remaining space.</param>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    internal LayoutSize Max(LayoutSize other) => new(MathF.Max(Min, other.Min), MathF.Max(Preferred, other.Preferred),
        MathF.Max(Flexible, other.Flexible));
}

/// <summary>A component that knows how much space its content needs.</summary>
public interface ILayoutContent
{
    /// <param name="axis">0 for the width, 1 for the height. The height is measured when the width is final.</param>
    LayoutSize Measure(int axis);
}
