/*
 * Passes a progress value on to the subclass through OnProgress, mirrored if Invert is set, so
 * that 0.3 arrives as 0.7.
 */
namespace Game.Ui;

public abstract class AProgressView : UiView
{
    /// <summary>Whether the view empties instead of filling.</summary>
    public bool Invert { get; init; }

    public virtual void SetActive(bool isActive) => Object.Active = isActive;

    public void SetProgress(float value) => OnProgress(Invert ? 1 - value : value);

    protected abstract void OnProgress(float value);
}
