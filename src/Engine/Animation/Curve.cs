using Engine.Tweens;

namespace Engine.Animation;

/// <summary>A number that changes over time: <c>new Curve { { 0, 1 }, { 0.3f, 1.2f }, { 1, 1 } }</c>.</summary>
public sealed class Curve : KeyTrack
{
    public static Curve Line(float from, float to) => new() { { 0, from }, { 1, to, Ease.Linear } };

    public void Add(float time, float value, Ease ease = Ease.Unset) => AddKey(time, new Vector4(value), ease);

    /// <summary>The value is constant before the first key and after the last one.</summary>
    public new float At(float time) => base.At(time).X;
}
