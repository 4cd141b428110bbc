/*
 * Hides the screens that are visible, on a signal or a direct call, and remembers them in one list
 * so that a restore shows only those. Initialize connects both signals to the public methods.
 * Several hides in a row add up, and a single restore brings back what they all hid.
 */
namespace Game.Ui;

/// <summary>Hides all screens for something important, and shows them again afterwards.</summary>
public interface IWindowsController
{
    void HideAll(IUiPresenter? excludeUiPresenter);

    void RestoreHidden();
}

/// <inheritdoc/>
public sealed class WindowsController(IReadOnlyList<IUiPresenter> uiControllers, SignalBus signalBus)
    : IWindowsController, IInitialize
{
    private readonly List<IUiPresenter> _hiddenPresenters = [];

    public void Initialize()
    {
        signalBus.Subscribe<SignalHideAllUi>(signal => HideAll(signal.UiPresenter));
        signalBus.Subscribe<SignalRestoreHiddenUi>(RestoreHidden);
    }

    public void HideAll(IUiPresenter? excludeUiPresenter)
    {
        foreach (var presenter in uiControllers)
        {
            if (presenter == excludeUiPresenter || !presenter.IsShow())
                continue;

            _hiddenPresenters.Add(presenter);
            presenter.Hide();
        }
    }

    public void RestoreHidden()
    {
        foreach (var presenter in _hiddenPresenters)
            presenter.Show();
        // Otherwise, the next restore would show these screens again.
        _hiddenPresenters.Clear();
    }
}
