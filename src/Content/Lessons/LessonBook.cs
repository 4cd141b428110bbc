using Content.Effects;
using Game.Entities;
using Game.Guide;

namespace Content.Lessons;

/// <summary>Adds the lessons of a level to its scene.</summary>
internal static class LessonBook
{
    public static void AddTo(Scene scene, params IReadOnlyList<TutorialStep> steps)
    {
        var book = new SceneObject("Lessons")
        {
            Components = { new TutorialSceneController { FeedbackStepComplete = CameraShakes.Offer } },
        };
        foreach (var step in steps)
        {
            // The name also identifies the lesson in saved games, so it must not change.
            var name = $"Lesson_{step.StepName}";
            book.Children.Add(new SceneObject(name) { Components = { new MapGuid(name), step } });
        }

        scene.Add(book);
    }
}
