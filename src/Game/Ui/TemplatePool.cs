/*
 * Keeps each copy it builds in one list and uses the active flag of its object as the only record
 * of whether it is taken. Taking a copy activates it, and releasing deactivates it, so a copy that
 * is deactivated elsewhere also counts as free.
 */
using Utils;

namespace Game.Ui;

/// <summary>A pool of copies of a template. It never shrinks.</summary>
public sealed class TemplatePool<T> where T : SceneComponent
{
    private readonly List<T> _instantiatedTemplates = [];
    private readonly Template<T> _template;
    private readonly SceneObject _parent;

    public TemplatePool(Template<T> template, SceneObject parent, int capacity)
    {
        _template = template;
        _parent = parent;
        // Add needs the template and the parent, so both are set before. The copies start
        // inactive, as active ones would count as taken.
        for (var i = 0; i < capacity; i++)
            Add().Object.Active = false;
    }

    public T GetFirstAvailable()
    {
        var instance = _instantiatedTemplates.GetFirstInactiveOrNull() ?? Add();
        instance.Object.Active = true;
        return instance;
    }

    public void Release(T instance)
    {
        // Objects that the pool hasn't built are left alone.
        if (_instantiatedTemplates.Contains(instance))
            instance.Object.Active = false;
    }

    public void ReleaseAll() => _instantiatedTemplates.ForEach(static copy => copy.Object.Active = false);

    public void SetAllToScaleOne() =>
        _instantiatedTemplates.ForEach(static copy => copy.Transform.LocalScale = Vector3.One);

    /// <summary>
    /// Evaluated lazily: taking a copy during the enumeration can grow the list, which makes the
    /// enumeration throw.
    /// </summary>
    public IEnumerable<T> GetActiveTemplates() => _instantiatedTemplates.Where(static copy => copy.Object.Active);

    private T Add()
    {
        var copy = _template.Build(_parent);
        _instantiatedTemplates.Add(copy);
        return copy;
    }
}
