using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>A visible component. While it runs, it is drawn in every view that shows its layer.</summary>
public abstract class Visual : SceneComponent
{
    /// <summary>Index in the <see cref="VisualList"/>; -1 if it isn't there.</summary>
    internal int Slot = -1;

    /// <summary>Whether this completely hides what is behind it.</summary>
    internal virtual bool HidesAll => IsRunning;

    /// <summary>Adds what should be visible to the frame. Called once for each view that is rendered.</summary>
    public abstract void Draw(FrameContent frame);

    protected override void OnEnabled() => Loop.Module<VisualList>().Add(this);

    protected override void OnDisabled() => Loop.Module<VisualList>().Remove(this);
}
