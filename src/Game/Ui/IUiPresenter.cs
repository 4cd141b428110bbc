using R3;

namespace Game.Ui;

public interface IUiPresenter
{
    Observable<UiPresenter> OnShow { get; }

    Observable<UiPresenter> OnHide { get; }

    void Show();

    void ShowWithAnimation(Action? complete = null);

    void Hide();

    void HideWithAnimation(Action? complete = null);

    bool IsShow();

    /// <summary>Disables or enables the buttons, without changing how they look.</summary>
    void Lock(bool isLocked);

    UiView GetUiView { get; }
}
