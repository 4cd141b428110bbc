namespace Game.Ui;

/// <summary>A group of views. Subclasses add the views in <see cref="Initialize"/>.</summary>
public abstract class UiSchemeViewBuilder : IInitialize
{
    private readonly List<UiView> _views = [];

    [Inject]
    private readonly Container _container = null!;

    public abstract void Initialize();

    public IReadOnlyList<UiView> GetViews() => _views;

    public bool Contains(UiView view) => _views.Contains(view);

    protected void AddView<TView>() where TView : UiView => _views.Add(_container.Get<TView>());
}
