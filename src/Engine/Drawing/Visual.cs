using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>A component that can be seen. While it runs it takes part in every picture that shows its layer.</summary>
public abstract class Visual : SceneComponent
{
    internal int Slot = -1;

    /// <summary>Nobody sees what is behind it.</summary>
    internal virtual bool HidesAll => IsRunning;

    /// <summary>Adds what shall be seen to the frame; called once for each picture that is taken.</summary>
    public abstract void Draw(FrameContent frame);

    protected override void OnEnabled() => Loop.Module<VisualList>().Add(this);

    protected override void OnDisabled() => Loop.Module<VisualList>().Remove(this);
}
