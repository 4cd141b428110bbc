using Engine.Loop;

namespace Engine.Input;

/// <summary>The text that was copied last, shared with other programs where there is a window.</summary>
public sealed class Clipboard : LoopModule
{
    private string _own = "";

    public string Text
    {
        get => Read?.Invoke() ?? _own;
        set
        {
            _own = value;
            Write?.Invoke(value);
        }
    }

    public Func<string>? Read { get; set; }

    public Action<string>? Write { get; set; }
}
