namespace Game.Effects;

/// <summary>Requests a feedback. It is played on a copy.</summary>
public readonly record struct SignalPlayFeedback(Template<FeedbackPlayer>? Feedback);
