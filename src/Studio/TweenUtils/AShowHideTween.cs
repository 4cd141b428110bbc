/*
 * Lets callers show or hide something without knowing how it is animated.
 */
namespace TweenUtils;

public abstract class AShowHideTween : SceneComponent
{
    public abstract void Show();

    public abstract void Hide();
}
