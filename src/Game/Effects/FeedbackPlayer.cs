namespace Game.Effects;

/// <summary>
/// A short effect that emphasizes an event: the camera shakes, and the gamepad vibrates. Feedbacks are templates, and are
/// played on copies.
/// </summary>
public class FeedbackPlayer : SceneComponent
{
    /// <summary>The <see cref="ShakeStrength"/> for which the gamepad vibrates as strongly as it can.</summary>
    private const float FullVibration = 0.3f;

    /// <summary>Initial distance by which the camera shakes, in world units.</summary>
    public float ShakeStrength { get; init; }

    /// <summary>Seconds.</summary>
    public float ShakeDuration { get; init; } = 0.3f;

    public virtual void PlayFeedbacks()
    {
        Loop.Module<CameraDirector>().Shake(ShakeStrength, ShakeDuration);
        Loop.Module<Vibration>().Play(ShakeStrength / FullVibration, ShakeDuration);
    }
}
