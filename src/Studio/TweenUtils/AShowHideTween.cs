namespace TweenUtils;

/// <summary>A way for something to appear and to go.</summary>
public abstract class AShowHideTween : SceneComponent
{
    public abstract void Show();

    public abstract void Hide();
}
