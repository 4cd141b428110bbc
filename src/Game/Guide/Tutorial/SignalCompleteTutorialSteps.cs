namespace Game.Guide;

public readonly record struct SignalCompleteTutorialSteps(TutorialStep Owner);
