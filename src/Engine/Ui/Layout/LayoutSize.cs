namespace Engine.Ui.Layout;

/// <summary>What something needs along one axis.</summary>
/// <param name="Flexible">Its share of the room that is left over.</param>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    internal LayoutSize Or(LayoutSize other) => new(MathF.Max(Min, other.Min), MathF.Max(Preferred, other.Preferred),
        MathF.Max(Flexible, other.Flexible));
}

/// <summary>A component whose content decides how large its rectangle would like to be.</summary>
public interface ILayoutContent
{
    /// <param name="axis">0 is across; 1 is down, when the width is final already.</param>
    LayoutSize Measure(int axis);
}
