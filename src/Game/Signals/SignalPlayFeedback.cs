using Engine.Scenes;
using Game.Services.Feedbacks;

namespace Game.Signals;

/// <summary>The feedback is played on a copy.</summary>
public readonly record struct SignalPlayFeedback(Template<FeedbackPlayer>? Feedback);
