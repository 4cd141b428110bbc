namespace Game.Units;

/// <summary>Weapons of a unit, which depend on its work. The current weapon is put away before the next one is drawn.</summary>
public class CcWeaponSelector : WeaponSelectorBase
{
    private TimedCall? _hideActiveWeaponTween;
    private TimedCall? _showActiveWeaponTween;

    /// <summary>Whether the weapon is put away some time after an attack.</summary>
    public bool AutohideAfterAttack { get; init; } = true;

    /// <summary>Seconds between the attack and putting away the weapon.</summary>
    public float DurationAutohideAfterAttack { get; init; } = 2;

    /// <summary>Whether a weapon is being put away or drawn.</summary>
    public bool IsChanging => IsPuttingAway || _showActiveWeaponTween is { HasEnded: false };

    private bool IsPuttingAway => _hideActiveWeaponTween is { HasEnded: false };

    public override void Init() => Entity.AddCharacterWeaponSelect(this);

    /// <summary>Changes the weapon at once, without an animation.</summary>
    public WeaponView? SetWeapon(string id) => ReplaceWeapon(id);

    /// <returns>False if the unit can't use this weapon.</returns>
    public bool SetWeaponById(string weaponId, Action? completeShow)
    {
        if (CurrentWeapon is { } current && current.WeaponData.Id == weaponId && !IsPuttingAway)
        {
            completeShow?.Invoke();
            return true;
        }

        if (GetWeaponSelectorDataById(weaponId) is null)
            return false;

        HideActiveWeapon(() =>
        {
            if (GetOrCreateWeaponViewById(weaponId) is { } weapon)
                ShowWeapon(weapon, completeShow);
        });
        return true;
    }

    /// <summary>Swings the current weapon without hitting anything.</summary>
    public void PlayAttackAnimation()
    {
        if (CurrentWeapon is { } weapon)
            Get<CharacterView>()?.ApplyAnimationTrigger(weapon.WeaponData.AnimationTrigger);
    }

    public void HideActiveWeapon(Action? complete = null)
    {
        _hideActiveWeaponTween?.Kill();
        _showActiveWeaponTween?.Kill();
        if (CurrentWeapon is not { } weapon)
        {
            complete?.Invoke();
            return;
        }

        _hideActiveWeaponTween = PlayAnimation(weapon, WeaponData.TriggerHide, () =>
        {
            DisableWeapon(weapon);
            CurrentWeapon = null;
            complete?.Invoke();
        });
    }

    private void ShowWeapon(WeaponView weapon, Action? complete)
    {
        CurrentWeapon = weapon;
        _showActiveWeaponTween = PlayAnimation(weapon, WeaponData.TriggerShow, () =>
        {
            PublishCurrentWeapon(weapon);
            complete?.Invoke();
        });
    }

    /// <summary>Plays an animation of the weapon, and then calls back. Without this animation, calls back at once.</summary>
    private TimedCall? PlayAnimation(WeaponView weapon, string trigger, Action onComplete)
    {
        if (weapon.Animator?.LengthOf(trigger) is not { } seconds)
        {
            onComplete();
            return null;
        }

        weapon.Animator.SetTrigger(trigger);
        return Loop.Timers.After(seconds, onComplete).EndWith(this);
    }
}
