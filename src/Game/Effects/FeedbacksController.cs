/*
 * Turns each SignalPlayFeedback into a pooled copy of its template and plays that; other code can
 * call PlayFeedback directly.
 */
namespace Game.Effects;

/// <summary>Plays the feedbacks that are requested by signals.</summary>
public sealed class FeedbacksController(SignalBus signalBus, PoolController poolController) : IInitialize
{
    private const float LifeSeconds = 2;

    public void Initialize() => signalBus.Subscribe<SignalPlayFeedback>(signal => PlayFeedback(signal.Feedback));

    /// <summary>
    /// Nothing plays if the pool returns no copy or the copy has no FeedbackPlayer.
    /// </summary>
    public void PlayFeedback(Template<FeedbackPlayer>? feedback) =>
        poolController.SpawnPool(feedback, LifeSeconds)?.Get<FeedbackPlayer>()?.PlayFeedbacks();
}
