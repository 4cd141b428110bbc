/*
 * Each class here evaluates a track, curve or range at a given time and stores the result in a
 * property block under PropertyName. MaterialPropertyChangeNode runs its list of them on one block
 * and then applies that block to a renderer.
 */
namespace Zindle.Animator.Nodes;

public interface IPropertyAnimation
{
    /// <summary>
    /// The time comes from the clip after easing, so an implementation must expect values slightly
    /// below 0 or above 1.
    /// </summary>
    void Update(float normalizedTime, PropertyBlock block);
}

public sealed class ColorPropertyAnimation : IPropertyAnimation
{
    public required string PropertyName { get; init; }

    /// <summary>Components above 1 are brighter than white.</summary>
    public required ColorTrack Gradient { get; init; }

    public void Update(float normalizedTime, PropertyBlock block) =>
        block.Set(PropertyName, Gradient.At(normalizedTime));
}

public sealed class FloatPropertyAnimation : IPropertyAnimation
{
    public required string PropertyName { get; init; }

    public required Curve ValueCurve { get; init; }

    public void Update(float normalizedTime, PropertyBlock block) =>
        block.Set(PropertyName, ValueCurve.At(normalizedTime));
}

/// <summary>Animates four numbers, with a range or curve for all of them or a curve for each.</summary>
public sealed class VectorPropertyAnimation : IPropertyAnimation
{
    public required string PropertyName { get; init; }

    public Range? RangeOverall { get; init; }

    public Curve? CurveOverall { get; init; }

    public (Curve X, Curve Y, Curve Z, Curve W)? Curves { get; init; }

    public void Update(float normalizedTime, PropertyBlock block)
    {
        // Separate curves take precedence: if they are set, RangeOverall and CurveOverall are not
        // read.
        if (Curves is { } curves)
        {
            // The color only carries the four numbers, with X, Y, Z and W as its components in
            // this order.
            block.Set(PropertyName, new Color(curves.X.At(normalizedTime), curves.Y.At(normalizedTime),
                curves.Z.At(normalizedTime), curves.W.At(normalizedTime)));
            return;
        }

        // The range wins over the curve, and without either the value is 0. A value of 0.3 is then
        // stored as (0.3, 0.3, 0.3, 0.3).
        var value = RangeOverall?.At(normalizedTime) ?? CurveOverall?.At(normalizedTime) ?? 0;
        block.Set(PropertyName, new Color(value, value, value, value));
    }
}
