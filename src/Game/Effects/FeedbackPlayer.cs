namespace Game.Effects;

/// <summary>A short show that underlines what has happened. It is a template of its own, and played on copies.</summary>
public class FeedbackPlayer : SceneComponent
{
    /// <summary>Units by which the picture jumps at first.</summary>
    public float ShakeStrength { get; init; }

    /// <summary>Seconds.</summary>
    public float ShakeDuration { get; init; } = 0.3f;

    public virtual void PlayFeedbacks() => Loop.Module<CameraDirector>().Shake(ShakeStrength, ShakeDuration);
}
