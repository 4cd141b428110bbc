using Game.Effects;

namespace Content.Effects;

/// <summary>Camera shakes: weak for frequent events, strong for those that end something.</summary>
internal static class CameraShakes
{
    public static readonly Template<FeedbackPlayer> Build = Shake("Build", 0.05f, 0.2f);

    public static readonly Template<FeedbackPlayer> Upgrade = Shake("Upgrade", 0.05f, 0.2f);

    /// <summary>Something new is available. Just strong enough to draw attention.</summary>
    public static readonly Template<FeedbackPlayer> Offer = Shake("Offer", 0.03f, 0.15f);

    public static readonly Template<FeedbackPlayer> Destroy = Shake("Destroy", 0.25f, 0.4f);

    public static readonly Template<FeedbackPlayer> Capture = Shake("Capture", 0.12f, 0.35f);

    /// <summary>A ballista shoots. <see cref="BoltHit"/> follows when the bolt hits.</summary>
    public static readonly Template<FeedbackPlayer> BallistaShot = Shake("Loose", 0.12f, 0.2f);

    public static readonly Template<FeedbackPlayer> BoltHit = Shake("Struck", 0.28f, 0.35f);

    public static readonly Template<FeedbackPlayer> Attack = Shake("Attack", 0.025f, 0.1f);

    public static readonly Template<FeedbackPlayer> Hurt = Shake("Hurt", 0.09f, 0.2f);

    public static readonly Template<FeedbackPlayer> Death = Shake("Death", 0.3f, 0.5f);

    private static Template<FeedbackPlayer> Shake(string name, float strength, float seconds) => new(name, () => new SceneObject
    {
        Components = { new FeedbackPlayer { ShakeStrength = strength, ShakeDuration = seconds } },
    });
}
