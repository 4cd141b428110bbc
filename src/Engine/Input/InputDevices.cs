using Engine.Loop;

namespace Engine.Input;

/// <summary>The input of the current frame. Empty without a source.</summary>
public sealed class InputDevices : LoopModule
{
    public InputFrame Now { get; } = new();

    public IInputSource? Source { get; set; }

    /// <summary>
    /// Whether the player has last used the gamepad, and not the mouse, the keyboard or the touch screen.
    /// </summary>
    public bool IsPadInUse { get; private set; }

    protected override void OnAttached() => Loop.On(LoopPhase.Input, () =>
    {
        Now.Clear();
        Source?.Read(Now);
        if (Now.IsTouched)
            IsPadInUse = Now.IsPadTouched;
    });
}
