using Engine.Loop;

namespace Engine.Input;

/// <summary>The text clipboard. If there is a window, it is shared with other programs.</summary>
public sealed class Clipboard : LoopModule
{
    private string _text = "";

    public string Text
    {
        get => Read?.Invoke() ?? _text;
        set
        {
            _text = value;
            Write?.Invoke(value);
        }
    }

    public Func<string>? Read { get; set; }

    public Action<string>? Write { get; set; }
}
