namespace Zindle.Animator;

/// <summary>The part of an animator that screens need.</summary>
public interface IAnimator
{
    void Play(string key);

    void Play(string key, Action? onComplete);
}
