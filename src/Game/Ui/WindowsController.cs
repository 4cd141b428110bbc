using Engine.Composition;

namespace Game.Ui;

/// <summary>Clears the screen for something important.</summary>
public sealed class WindowsController(IReadOnlyList<IUiPresenter> presenters, SignalBus signalBus) : IInitialize
{
    public void Initialize() => signalBus.Subscribe<SignalHideAllUi>(signal =>
    {
        foreach (var presenter in presenters)
        {
            if (presenter != signal.UiPresenter && presenter.IsShow())
                presenter.Hide();
        }
    });
}
