/*
 * Drives the ballista's aiming panel: the bolt icons, the attack button and the lock on the main
 * top UI. Callers set the state through its methods and listen to OnAttack, which passes on the
 * clicks that meet the button's conditions. ShowPanel and HidePanel belong together, since one
 * takes the lock and the other releases it. SetBulletStorage has to fill the icons before
 * RemoveFromBulletStorage can pick one.
 */
using Game.Battle;
using Game.Online;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBallistaViewPresenter"/>
public sealed class UiBallistaViewPresenter(Lazy<UiSchemeMainTop> mainTop) : UiPresenter<UiBallistaView>, IUiBallistaViewPresenter
{
    private readonly Subject<Unit> _onAttack = new();
    /// <summary>
    /// Set only while the show animation runs; its completion callback clears it.
    /// </summary>
    private Tween? _buttonTween;
    private Color _startTextAttackColor;

    public Observable<Unit> OnAttack => _onAttack;

    public bool IsAttackButtonActive { get; private set; }

    /// <summary>False as soon as the button starts to fade out.</summary>
    public bool IsAttackButtonShow =>
        _view.ButtonAttackUiView is { Object.Active: true, FadeGroup.Interactable: true };

    public bool IsAttackButtonInteractable => _view.ButtonAttack.Interactable;

    public override void Initialize()
    {
        base.Initialize();
        // Remembered before the loading colour can replace it, so that SetInteractableAttackButton
        // can restore it.
        _startTextAttackColor = _view.TextButtonAttack.Color;
        _view.Object.Active = false;
        On(_view.ButtonAttack, () =>
        {
            // A click counts only if the button is activated, has finished appearing and is
            // interactable. Other clicks are dropped, not queued.
            if (IsAttackButtonActive && _buttonTween is null && IsAttackButtonInteractable)
                _onAttack.OnNext(Unit.Default);
        });
    }

    public void SetBulletStorage(int bulletCount)
    {
        _view.AmmoRoot.Active = true;
        _view.CollectionAmmoBombItem.Clear();
        for (var i = 0; i < bulletCount; i++)
            _view.CollectionAmmoBombItem.AddItem();
    }

    public void ShowPanel()
    {
        Show();

        // Locks the buttons at the edge of the screen, so that aiming doesn't press them.
        mainTop.Value.Lock();
    }

    public void HidePanel()
    {
        Hide();
        mainTop.Value.UnLock();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiBallistaClose));
    }

    public void ActivateAttackButton(bool isActive) => IsAttackButtonActive = isActive;

    public void ShowAttackButton(bool isVisible, bool useAnimation)
    {
        // Calls made during the show animation, or that ask for the current state, have no effect.
        // As IsAttackButtonShow turns false when fading starts, a repeated hide doesn't restart
        // the fade.
        if (_buttonTween is not null || isVisible == IsAttackButtonShow)
            return;

        var button = _view.ButtonAttackUiView;
        if (!useAnimation)
            button.Object.Active = isVisible;
        else if (isVisible)
            _buttonTween = button.ShowAnimation(complete: () => _buttonTween = null);
        else
            button.HideAnimation();
    }

    public void SetInteractableAttackButton(bool isInteractable)
    {
        _view.ButtonAttack.Interactable = isInteractable;
        _view.TextButtonAttack.Color = isInteractable ? _startTextAttackColor : UiBallistaView.ColorTextLoading;
    }

    /// <param name="index">Number of bolts left before this shot. The first shot uses the first icon.</param>
    public void RemoveFromBulletStorage(int index)
    {
        var bolts = _view.CollectionAmmoBombItem.GetItems();
        // Played icons stay in the collection, so its count remains the initial number of bolts.
        // With 3 bolts, index 3 gives the icon at position 0 and index 1 the one at position 2. An
        // index of 0, or above the count, finds no icon and does nothing.
        bolts.ElementAtOrDefault(bolts.Count - index)?.Animator.Play(UiAmmoBombItem.Trigger);
    }
}
