using R3;

namespace Game.Battle;

/// <summary>The panel with which the player fires the ballista. The ballista decides what it shows.</summary>
public interface IUiBallistaViewPresenter
{
    /// <summary>The player fires.</summary>
    Observable<Unit> OnAttack { get; }

    /// <summary>He may.</summary>
    bool IsAttackButtonActive { get; }

    bool IsAttackButtonShow { get; }

    bool IsAttackButtonInteractable { get; }

    void SetBulletStorage(int bulletCount);

    void ShowPanel();

    void HidePanel();

    void ActivateAttackButton(bool value);

    void ShowAttackButton(bool value, bool useAnimation);

    void SetInteractableAttackButton(bool value);

    /// <param name="index">Shots that were left before this one.</param>
    void RemoveFromBulletStorage(int index);
}
