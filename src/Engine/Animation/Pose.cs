namespace Engine.Animation;

/// <summary>Difference of a part from its original transform and colour.</summary>
internal struct Pose
{
    public static readonly Pose Rest = new()
    {
        Turn = Quaternion.Identity,
        Size = Vector3.One,
        Tint = Vector4.One,
    };

    public Vector3 Move;
    public Quaternion Turn;
    public Vector3 Size;
    public Vector4 Tint;

    /// <summary>Influence of a clip on the part, from 0 to 1. 0 leaves it to the layers below.</summary>
    public float Weight;

    public static Pose Lerp(in Pose from, in Pose to, float fraction)
    {
        if (fraction <= 0)
            return from;
        if (fraction >= 1)
            return to;

        return new Pose
        {
            Move = Vector3.Lerp(from.Move, to.Move, fraction),
            Turn = Quaternion.Slerp(from.Turn, to.Turn, fraction),
            Size = Vector3.Lerp(from.Size, to.Size, fraction),
            Tint = Vector4.Lerp(from.Tint, to.Tint, fraction),
            Weight = from.Weight + (to.Weight - from.Weight) * fraction,
        };
    }

    public readonly Pose Mirrored() => this with
    {
        Move = Move with { X = -Move.X },
        Turn = new Quaternion(Turn.X, -Turn.Y, -Turn.Z, Turn.W),
    };

    /// <summary>
    /// Like <see cref="Lerp"/>, but a pose without influence only reduces that of the other one. Its values don't
    /// count, as they would pull the part back to its original transform.
    /// </summary>
    public static Pose Blend(in Pose from, in Pose to, float fraction)
    {
        if (from.Weight > 0 && to.Weight > 0)
            return Lerp(from, to, fraction);

        var blended = to.Weight > 0 ? to : from;
        blended.Weight = from.Weight + (to.Weight - from.Weight) * fraction;
        return blended;
    }
}
