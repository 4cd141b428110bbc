namespace Game.Equipment;

/// <summary>The unit changes its weapon with its work. One is put away before the next is drawn.</summary>
public class CcWeaponSelector : WeaponSelectorBase
{
    private TimedCall? _hideActiveWeaponTween;
    private TimedCall? _showActiveWeaponTween;

    /// <summary>At home nobody walks about with a drawn sword.</summary>
    public bool AutohideAfterAttack { get; init; } = true;

    /// <summary>Seconds.</summary>
    public float DurationAutohideAfterAttack { get; init; } = 2;

    /// <summary>One weapon is put away, or the next one drawn.</summary>
    public bool IsChanging => IsPuttingAway || _showActiveWeaponTween is { IsOver: false };

    private bool IsPuttingAway => _hideActiveWeaponTween is { IsOver: false };

    public override void Init() => Entity.AddCharacterWeaponSelect(this);

    /// <summary>At once, without a movement.</summary>
    public WeaponView? SetWeapon(string id)
    {
        if (CurrentWeapon is { } current)
        {
            if (current.WeaponData.Id == id)
                return current;
            DisableWeapon(current);
        }

        CurrentWeapon = GetOrCreateWeaponViewById(id);
        if (CurrentWeapon is not null)
            PublishCurrentWeapon(CurrentWeapon);
        return CurrentWeapon;
    }

    /// <returns>False if the unit can't hold such a weapon.</returns>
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

    public void HideActiveWeapon(Action? complete = null)
    {
        _hideActiveWeaponTween?.Kill();
        _showActiveWeaponTween?.Kill();
        if (CurrentWeapon is not { } weapon)
        {
            complete?.Invoke();
            return;
        }

        _hideActiveWeaponTween = Play(weapon, WeaponData.TriggerHide, () =>
        {
            DisableWeapon(weapon);
            CurrentWeapon = null;
            complete?.Invoke();
        });
    }

    private void ShowWeapon(WeaponView weapon, Action? complete)
    {
        CurrentWeapon = weapon;
        _showActiveWeaponTween = Play(weapon, WeaponData.TriggerShow, () =>
        {
            PublishCurrentWeapon(weapon);
            complete?.Invoke();
        });
    }

    /// <summary>Weapons without a clip for it need no time.</summary>
    private TimedCall? Play(WeaponView weapon, string trigger, Action then)
    {
        if (weapon.Animator?.LengthOf(trigger) is not { } seconds)
        {
            then();
            return null;
        }

        weapon.Animator.SetTrigger(trigger);
        return Loop.Timers.After(seconds, then).EndWith(this);
    }
}
