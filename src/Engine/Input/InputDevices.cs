using Engine.Loop;

namespace Engine.Input;

/// <summary>What the keyboard, pointers and pad report in this frame. Without a source nothing is touched.</summary>
public sealed class InputDevices : LoopModule
{
    public InputFrame Now { get; } = new();

    public IInputSource? Source { get; set; }

    protected override void OnAttached() => Loop.On(LoopPhase.Input, () =>
    {
        Now.Clear();
        Source?.Read(Now);
    });
}
