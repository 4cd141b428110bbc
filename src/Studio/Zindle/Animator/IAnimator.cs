namespace Zindle.Animator;

/// <summary>What screens need of an animator.</summary>
public interface IAnimator
{
    void Play(string key);

    void Play(string key, Action? onComplete);
}
