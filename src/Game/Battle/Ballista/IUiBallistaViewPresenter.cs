using R3;

namespace Game.Battle;

/// <summary>The panel with the attack button and the remaining shots. The ballista controls it.</summary>
public interface IUiBallistaViewPresenter
{
    /// <summary>Raised when the player presses the attack button.</summary>
    Observable<Unit> OnAttack { get; }

    /// <summary>Whether the player may fire.</summary>
    bool IsAttackButtonActive { get; }

    bool IsAttackButtonShow { get; }

    bool IsAttackButtonInteractable { get; }

    void SetBulletStorage(int bulletCount);

    void ShowPanel();

    void HidePanel();

    void ActivateAttackButton(bool isActive);

    void ShowAttackButton(bool isVisible, bool useAnimation);

    void SetInteractableAttackButton(bool isInteractable);

    /// <param name="index">Number of shots that were left when this one was fired, including it.</param>
    void RemoveFromBulletStorage(int index);
}
