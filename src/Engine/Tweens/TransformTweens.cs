using Engine.Scenes;

namespace Engine.Tweens;

/// <summary>
/// Tweens for position, rotation and scale. They are killed together with the object that they change.
/// </summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform transform, Vector3 position, float seconds) =>
        Change.Value(() => transform.Position, position, seconds, value => transform.Position = value).TiedTo(transform);

    public static Tween LocalMoveTo(this Transform transform, Vector3 position, float seconds) =>
        Change.Value(() => transform.LocalPosition, position, seconds, value => transform.LocalPosition = value)
            .TiedTo(transform);

    /// <summary>Moves in a straight line at a constant speed.</summary>
    public static Tween MoveAtSpeed(this Transform transform, Vector3 position, float unitsPerSecond) => transform
        .MoveTo(position, Vector3.Distance(transform.Position, position) / unitsPerSecond).Eased(Ease.Linear);

    /// <summary>Rotates to local Euler angles in degrees, the shorter way round.</summary>
    public static Tween TurnTo(this Transform transform, Vector3 eulerAngles, float seconds) =>
        new ValueTween<Quaternion>(() => transform.LocalRotation, Rotations.Euler(eulerAngles), seconds,
            Quaternion.Slerp, value => transform.LocalRotation = value).TiedTo(transform);

    public static Tween ScaleTo(this Transform transform, float scale, float seconds) =>
        transform.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleTo(this Transform transform, Vector3 scale, float seconds) =>
        Change.Value(() => transform.LocalScale, scale, seconds, value => transform.LocalScale = value).TiedTo(transform);

    /// <summary>Enlarges the object quickly and lets it swing back to its original scale.</summary>
    /// <param name="vibrato">Swings per second.</param>
    /// <param name="elasticity">How far it swings beyond the original scale, from 0 to 1.</param>
    public static Tween PunchScale(this Transform transform, float amount, float seconds, int vibrato = 10,
        float elasticity = 1) => transform.PunchScale(new Vector3(amount), seconds, vibrato, elasticity);

    /// <inheritdoc cref="PunchScale(Transform,float,float,int,float)"/>
    public static Tween PunchScale(this Transform transform, Vector3 amount, float seconds, int vibrato = 10,
        float elasticity = 1)
    {
        var peaks = SwingTween.CreatePeaks(amount, seconds, vibrato, elasticity);
        var tween = new SwingTween(() => transform.LocalScale, value => transform.LocalScale = value, seconds, peaks);
        return tween.Eased(Ease.Linear).TiedTo(transform);
    }

    /// <summary>Kills all tweens of this transform. It keeps its current state.</summary>
    public static void KillTweens(this Transform transform) => Tween.KillAll(transform);
}
