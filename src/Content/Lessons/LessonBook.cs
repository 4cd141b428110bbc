using Content.Effects;
using Game.Entities;
using Game.Guide;

namespace Content.Lessons;

/// <summary>Lays the lessons of a level into it, so that they can be begun and remembered.</summary>
internal static class LessonBook
{
    public static void AddTo(Scene scene, params IReadOnlyList<TutorialStep> steps)
    {
        var book = new SceneObject("Lessons")
        {
            Components = { new TutorialSceneController { FeedbackStepComplete = Feedbacks.Offer } },
        };
        foreach (var step in steps)
        {
            // The name is also what the saved game knows it by.
            var name = $"Lesson_{step.StepName}";
            book.Children.Add(new SceneObject(name) { Components = { new MapGuid(name), step } });
        }

        scene.Add(book);
    }
}
