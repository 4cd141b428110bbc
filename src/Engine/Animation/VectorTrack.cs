using Engine.Tweens;

namespace Engine.Animation;

/// <summary>Keyframes of a vector. A single number is expanded to the most useful vector for the track.</summary>
public sealed class VectorTrack : KeyTrack
{
    private readonly Func<float, Vector3> _expand;

    internal VectorTrack(Func<float, Vector3> expand) => _expand = expand;

    public void Add(float time, float value, Ease ease = Ease.Unset) =>
        AddKey(time, new Vector4(_expand(value), 0), ease);

    public void Add(float time, float x, float y, float z, Ease ease = Ease.Unset) =>
        AddKey(time, new Vector4(x, y, z, 0), ease);

    public void Add(float time, Vector3 value, Ease ease = Ease.Unset) => Add(time, value.X, value.Y, value.Z, ease);

    internal new Vector3 At(float time) => base.At(time).AsVector3();
}
