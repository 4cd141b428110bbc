using Engine.Loop;
using Engine.Scenes;

namespace Engine.Pools;

/// <summary>
/// Keeps objects that come and go, one pool for each template. What is idle belongs to the active scene and goes with
/// it.
/// </summary>
public sealed class ObjectPools : LoopModule
{
    private readonly Dictionary<Template, Stack<SceneObject>> _idle = [];
    private SceneObject? _shelf;

    private SceneObject Shelf => _shelf.Exists()
        ? _shelf
        : _shelf = Loop.Stage.Add(new SceneObject("Pool") { Active = false });

    /// <summary>An object as the template makes it, switched on.</summary>
    /// <param name="parent">Without one the object stands at the root of the active scene.</param>
    public SceneObject Take(Template template, SceneObject? parent = null)
    {
        var item = FindIdle(template) ?? template.Build();
        if (item.IsAwake)
        {
            item.SetParent(parent, keepWorldPlace: false);
            var (place, built) = (item.Transform, template.Sample.Transform);
            place.LocalPosition = built.LocalPosition;
            place.LocalRotation = built.LocalRotation;
            place.LocalScale = built.LocalScale;
        }
        else if (parent is null)
            Loop.Stage.Add(item);
        else
            parent.Add(item);

        item.Active = true;
        return item;
    }

    /// <inheritdoc cref="Take(Template,SceneObject?)"/>
    public T Take<T>(Template<T> template, SceneObject? parent = null) where T : SceneComponent =>
        Take((Template)template, parent).Get<T>()!;

    /// <summary>Switches the object off and keeps it for the next one who asks. Twice is as good as once.</summary>
    public void Return(SceneObject item)
    {
        if (!item.Exists() || item.Parent == _shelf)
            return;
        item.Active = false;
        item.SetParent(Shelf, keepWorldPlace: false);
        IdleOf(item.Template ?? throw new ArgumentException($"[ObjectPools] {item.Path} was made from no template"))
            .Push(item);
    }

    /// <summary>Builds ahead, while nobody minds the time.</summary>
    public void Fill(Template template, int count)
    {
        var idle = IdleOf(template);
        while (idle.Count < count)
            idle.Push(Shelf.Add(template.Build()));
    }

    private SceneObject? FindIdle(Template template)
    {
        var idle = IdleOf(template);
        while (idle.TryPop(out var item))
        {
            if (item.Exists())
                return item;
        }

        return null;
    }

    private Stack<SceneObject> IdleOf(Template template)
    {
        if (!_idle.TryGetValue(template, out var idle))
            _idle.Add(template, idle = new Stack<SceneObject>());
        return idle;
    }
}
