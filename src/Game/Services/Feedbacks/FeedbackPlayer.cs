using Engine.Scenes;

namespace Game.Services.Feedbacks;

/// <summary>A short show that underlines what has happened. It is a template of its own, and played on copies.</summary>
public abstract class FeedbackPlayer : SceneComponent
{
    public abstract void PlayFeedbacks();
}
