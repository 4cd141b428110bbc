namespace Game.Ui;

/// <summary>
/// A list of items with different templates. They aren't reused, unlike those of a <see cref="UiCollection{TView}"/>.
/// </summary>
public class UiNotUniformCollection<TView>(SceneObject collectionRoot) where TView : UiView
{
    private readonly List<TView> _items = [];

    public SceneObject CollectionRoot => collectionRoot;

    public IReadOnlyList<TView> GetItems() => _items;

    public int Count() => _items.Count;

    public virtual TView AddItem(Template<TView> template) => Add(template.Build(collectionRoot));

    public virtual void RemoveItem(TView item)
    {
        _items.Remove(item);
        item.Object.Destroy();
    }

    public void Clear()
    {
        while (_items.Count > 0)
            RemoveItem(_items[^1]);
    }

    protected TView Add(TView item)
    {
        item.Object.Active = true;
        _items.Add(item);
        return item;
    }
}

/// <summary>
/// A list of items with different templates, which also get their services, translated texts and the sound of a click.
/// </summary>
public sealed class UiCollectionCustomView<TView>(SceneObject collectionRoot, Container container,
    ILocalizationSetter localizationSetter, SignalBus signalBus) : UiNotUniformCollection<TView>(collectionRoot)
    where TView : UiView
{
    public override TView AddItem(Template<TView> template)
    {
        var item = Add(container.Copy(template, CollectionRoot));
        localizationSetter.InitLocalizable(item);
        item.AddSignalClick(signalBus);
        return item;
    }

    public override void RemoveItem(TView item)
    {
        localizationSetter.Remove(item);
        base.RemoveItem(item);
    }
}
