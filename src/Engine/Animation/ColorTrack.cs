/*
 * Keeps colours as vectors in the inherited keyframes and turns the blended vector back into a
 * colour.
 */
using Engine.Drawing;
using Engine.Tweens;

namespace Engine.Animation;

/// <summary>A colour that changes over time.</summary>
public sealed class ColorTrack : KeyTrack
{
    public void Add(float time, Color color, Ease ease = Ease.Unset) => AddKey(time, color, ease);

    /// <summary>
    /// Without keys, all four components are 0, not white.
    /// </summary>
    public new Color At(float time)
    {
        var value = base.At(time);
        return new Color(value.X, value.Y, value.Z, value.W);
    }
}
