namespace Game.Effects;

/// <summary>
/// A short effect that emphasizes an event, such as a camera shake. Feedbacks are templates, and are played on copies.
/// </summary>
public class FeedbackPlayer : SceneComponent
{
    /// <summary>Initial distance by which the camera shakes, in world units.</summary>
    public float ShakeStrength { get; init; }

    /// <summary>Seconds.</summary>
    public float ShakeDuration { get; init; } = 0.3f;

    public virtual void PlayFeedbacks() => Loop.Module<CameraDirector>().Shake(ShakeStrength, ShakeDuration);
}
