/*
 * Reports that tutorial steps are complete and which step owns them.
 */
using Game.Models.Tutorial;

namespace Game.Signals;

public readonly record struct SignalCompleteTutorialSteps(TutorialStep Owner);
