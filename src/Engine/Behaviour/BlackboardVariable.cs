/*
 * Stores one named blackboard value of any type. Set keeps references as they are and puts value
 * types into a typed cell. Get opens a cell of the requested type, hides destroyed objects, and
 * otherwise tries to read a component or transform as its scene object or transform. Reads that
 * find nothing suitable end in Report.
 */
using Engine.Logging;
using Engine.Scenes;

namespace Engine.Behaviour;

internal sealed class BlackboardVariable(string name)
{
    private object? _content;
    private bool _isReported;

    public bool IsWritten { get; private set; }

    public T? Get<T>()
    {
        // Value types have a cell that is reused, so that writing them in every frame doesn't allocate.
        if (typeof(T).IsValueType && _content is Cell<T> cell)
            return cell.Value;
        if (!IsWritten)
            return Report<T>("was never written");
        // A written null counts as a value, so variables from DeclareNone give the default without
        // a warning.
        if (_content is null)
            return default;

        // Destroyed objects count as null.
        var exists = _content switch
        {
            SceneComponent component => component.Exists(),
            SceneObject target => target.Exists(),
            Transform transform => transform.Exists(),
            _ => true,
        };
        if (!exists)
            return default;

        if (_content is T content)
            return content;

        // A component can also be read as its scene object or transform.
        var owner = _content switch
        {
            SceneComponent component => component.Object,
            Transform transform => transform.Object,
            _ => _content as SceneObject,
        };

        if (typeof(T) == typeof(SceneObject) && owner is T asObject)
            return asObject;
        if (typeof(T) == typeof(Transform) && owner?.Transform is T asTransform)
            return asTransform;

        // Value types aren't converted: after Set(5), Get<float>() finds a Cell<int> and reports
        // "holds 5 (Int32)".
        return Report<T>($"holds {_content}");
    }

    public void Set<T>(T value)
    {
        IsWritten = true;
        if (!typeof(T).IsValueType)
            _content = value;
        else if (_content is Cell<T> cell)
            cell.Value = value;
        else
            _content = new Cell<T> { Value = value };
    }

    private T? Report<T>(string error)
    {
        // One warning per variable, whatever the reason, since reads may repeat in every frame.
        if (!_isReported)
            Log.Warning($"variable '{name}' {error}, but was read as {typeof(T).Name}");
        _isReported = true;
        return default;
    }

    private sealed class Cell<T>
    {
        public required T Value;

        public override string ToString() => $"{Value} ({typeof(T).Name})";
    }
}
