namespace Game.Effects;

/// <summary>The feedback is played on a copy.</summary>
public readonly record struct SignalPlayFeedback(Template<FeedbackPlayer>? Feedback);
