using System.Diagnostics.CodeAnalysis;

namespace Game.Ui;

/// <summary>
/// A group of screens that are shown, hidden, locked and ordered together. Subclasses add the screens in <see
/// cref="Initialize"/>.
/// </summary>
public abstract class UiSchemeBuilder : IInitialize
{
    private readonly List<IUiPresenter> _presenters = [];
    private readonly Dictionary<IUiPresenter, int> _siblingIndexes = [];

    [Inject]
    private readonly Container _container = null!;

    public abstract void Initialize();

    public IReadOnlyList<IUiPresenter> GetPresenters() => _presenters;

    public void Show(bool withAnimation)
    {
        foreach (var presenter in _presenters)
        {
            if (withAnimation)
                presenter.ShowWithAnimation();
            else
                presenter.Show();
        }
    }

    public void Hide(bool withAnimation)
    {
        foreach (var presenter in _presenters)
        {
            if (withAnimation)
                presenter.HideWithAnimation();
            else
                presenter.Hide();
        }
    }

    public void Lock() => _presenters.ForEach(static presenter => presenter.Lock(true));

    public void UnLock() => _presenters.ForEach(static presenter => presenter.Lock(false));

    public void LockPresenter(UiPresenter presenter) => FindMember(presenter)?.Lock(true);

    public void UnlockPresenter(UiPresenter presenter) => FindMember(presenter)?.Lock(false);

    /// <summary>Moves the screens in front of their siblings. The last one is at the very front.</summary>
    public void SetAsLastSibling() => Move(int.MaxValue);

    /// <summary>Moves the screens behind their siblings. The last one is at the very back.</summary>
    public void SetAsFirstSibling() => Move(0);

    /// <summary>Moves the screens back to their last positions, in the order of the group.</summary>
    public void RestoreSibling()
    {
        foreach (var presenter in _presenters)
        {
            if (_siblingIndexes.TryGetValue(presenter, out var index))
                presenter.GetUiView.Object.SiblingIndex = index;
        }
    }

    public bool HasShowAny([NotNullWhen(true)] out IUiPresenter? uiPresenter)
    {
        uiPresenter = _presenters.Find(static presenter => presenter.IsShow());
        return uiPresenter is not null;
    }

    protected void AddPresenter<TPresenter>() where TPresenter : UiPresenter, IUiPresenter =>
        _presenters.Add(_container.Get<TPresenter>());

    private IUiPresenter? FindMember(UiPresenter presenter) => _presenters.Find(member => ReferenceEquals(member, presenter));

    private void Move(int index)
    {
        foreach (var presenter in _presenters)
        {
            var view = presenter.GetUiView.Object;
            _siblingIndexes[presenter] = view.SiblingIndex;
            view.SiblingIndex = index;
        }
    }
}
