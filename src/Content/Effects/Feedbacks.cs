using Game.Effects;

namespace Content.Effects;

/// <summary>
/// What the player feels through the picture: small for what happens often, large for what ends something.
/// </summary>
internal static class Feedbacks
{
    public static readonly Template<FeedbackPlayer> Build = Shake("Build", 0.05f, 0.2f);

    public static readonly Template<FeedbackPlayer> Upgrade = Shake("Upgrade", 0.05f, 0.2f);

    /// <summary>A place has opened: just enough to draw the eye.</summary>
    public static readonly Template<FeedbackPlayer> Offer = Shake("Offer", 0.03f, 0.15f);

    public static readonly Template<FeedbackPlayer> Destroy = Shake("Destroy", 0.25f, 0.4f);

    public static readonly Template<FeedbackPlayer> Capture = Shake("Capture", 0.12f, 0.35f);

    /// <summary>A ballista lets go, and its bolt strikes.</summary>
    public static readonly Template<FeedbackPlayer> Loose = Shake("Loose", 0.12f, 0.2f);

    public static readonly Template<FeedbackPlayer> Struck = Shake("Struck", 0.28f, 0.35f);

    public static readonly Template<FeedbackPlayer> Attack = Shake("Attack", 0.025f, 0.1f);

    public static readonly Template<FeedbackPlayer> Hurt = Shake("Hurt", 0.09f, 0.2f);

    public static readonly Template<FeedbackPlayer> Death = Shake("Death", 0.3f, 0.5f);

    private static Template<FeedbackPlayer> Shake(string name, float strength, float seconds) => new(name, () => new SceneObject
    {
        Components = { new FeedbackPlayer { ShakeStrength = strength, ShakeDuration = seconds } },
    });
}
