/*
 * Creates list items by copying templates through the container and keeps them in the order in
 * which they were added. Removing an item undoes its localization before the object is destroyed.
 * Localization and click signals are optional, and are skipped if their service is null.
 */
using Engine.Composition;
using Engine.Scenes;
using Libs.OpenUI.Localization;

namespace Libs.OpenUI;

/// <summary>A list whose items look different and need services.</summary>
public sealed class UiCollectionCustomView<TView> : SceneComponent where TView : UiView
{
    private readonly List<TView> _items = [];

    [Inject]
    private readonly Container _container = null!;

    [Inject]
    private readonly ILocalizationSetter? _localizationSetter = null;

    [Inject]
    private readonly SignalBus? _signalBus = null;

    /// <summary>
    /// Parent of new items, which is this component's own object unless the initializer sets
    /// another.
    /// </summary>
    public SceneObject CollectionRoot
    {
        get => field ?? Object;
        init;
    }

    /// <summary>
    /// Returns the list itself, not a copy, so removing items while looping over it throws an
    /// exception.
    /// </summary>
    public IReadOnlyList<TView> GetItems() => _items;

    public int Count() => _items.Count;

    public TView AddItem(Template<TView> template)
    {
        var item = _container.Copy(template, CollectionRoot);
        _localizationSetter?.InitLocalizable(item);
        if (!item.Object.IsActiveInHierarchy)
            item.Object.Active = true;
        if (_signalBus is not null)
            item.AddSignalClick(_signalBus);
        _items.Add(item);
        return item;
    }

    public void RemoveItem(TView item)
    {
        _localizationSetter?.Remove(item);
        _items.Remove(item);
        item.Object.Destroy();
    }

    public void Clear()
    {
        // `RemoveItem` shortens the list, so the loop takes the last item until none is left.
        while (_items.Count > 0)
            RemoveItem(_items[^1]);
    }
}
