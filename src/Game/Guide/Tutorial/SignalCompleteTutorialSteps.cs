namespace Game.Guide;

/// <summary>Completes all active tutorial steps of the level.</summary>
/// <param name="Owner">The step that fires this signal. It isn't completed.</param>
public readonly record struct SignalCompleteTutorialSteps(TutorialStep Owner);
