using Engine.Scenes;
using Engine.Ui;

namespace Engine.Input;

/// <summary>
/// Simulates a player, for tests and automatic play. It takes one step per frame, which is handled like real input:
/// <code>
/// loop.Module&lt;InputDevices&gt;().Source = player;
/// player.Click(view.Close);
/// </code>
/// </summary>
public sealed class ScriptedInput : IInputSource
{
    private readonly Queue<Action> _steps = new();
    private readonly HashSet<Key> _keys = [];
    private readonly List<char> _typed = [];
    private Vector2 _position;
    private bool _isDown;
    private float _wheel;

    /// <summary>Position of the gamepad's left stick. It stays there until it is set again.</summary>
    public Vector2 PadStick { get; set; }

    public bool IsDone => _steps.Count == 0;

    public ScriptedInput MoveTo(Vector2 position) => Then(() => _position = position);

    /// <summary>Moves to the centre of the component's rectangle, wherever that is when the step begins.</summary>
    public ScriptedInput MoveTo(SceneComponent target) => Then(() => _position = PositionOf(target));

    public ScriptedInput Press() => Then(() => _isDown = true);

    public ScriptedInput Release() => Then(() => _isDown = false);

    public ScriptedInput Click(Vector2 position) => MoveTo(position).Press().Release();

    public ScriptedInput Click(SceneComponent target) => MoveTo(target).Press().Release();

    /// <summary>Drags by a distance in screen pixels, spread over several frames.</summary>
    public ScriptedInput Drag(SceneComponent from, Vector2 distance, int frames = 6)
    {
        MoveTo(from).Press();
        for (var i = 0; i < frames; i++)
            Then(() => _position += distance / frames);
        return Release();
    }

    public ScriptedInput Wheel(float notches) => Then(() => _wheel = notches);

    public ScriptedInput Hold(Key key) => Then(() => _keys.Add(key));

    public ScriptedInput LetGo(Key key) => Then(() => _keys.Remove(key));

    public ScriptedInput Tap(Key key) => Hold(key).LetGo(key);

    public ScriptedInput Type(string text) => Then(() => _typed.AddRange(text));

    /// <summary>Screen position of the centre of the component's rectangle.</summary>
    public static Vector2 PositionOf(SceneComponent target)
    {
        var rect = target.RectOf();
        var middle = rect.TransformPoint(new Vector3(rect.Rect.Center, 0));
        return target.Object.GetInParents<Canvas>()?.ToScreen(middle) ?? Vector2.Zero;
    }

    public void Read(InputFrame into)
    {
        if (_steps.TryDequeue(out var step))
            step();

        into.Pointers.Add(new RawPointer(0, _position, _isDown));
        into.KeysDown.UnionWith(_keys);
        into.TypedCharacters.AddRange(_typed);
        into.Wheel = _wheel;
        into.PadStick = PadStick;
        _typed.Clear();
        _wheel = 0;
    }

    private ScriptedInput Then(Action step)
    {
        _steps.Enqueue(step);
        return this;
    }
}
