using Game.Tables;

namespace Game.Units;

/// <summary>A weapon or tool: its model, attack and animations.</summary>
public sealed class WeaponData : DefinitionWithIcon
{
    private IAttackSettings? _attackSettings;

    public string Id => Name;

    /// <summary>Better variants of the same weapon, each with its own id.</summary>
    public IReadOnlyList<WeaponData> WeaponDataVariant { get; init; } = [];

    public Template<WeaponView>? WeaponView { get; init; }

    /// <summary>
    /// Creates the attack settings. They contain the state of the current attack, so every weapon needs its own instance.
    /// </summary>
    public Func<IAttackSettings>? MakeAttackSettings { get; init; }

    public IAttackSettings? AttackSettings => _attackSettings ??= MakeAttackSettings?.Invoke();

    public string AnimationTrigger { get; init; } = "";

    /// <summary>Multiplies the duration of an attack and its damage.</summary>
    public float SpeedAnimationModifier { get; init; } = 1;

    public float AdditionalAttackModifier { get; init; } = 1;

    /// <summary>The animation clip that determines the duration of an attack.</summary>
    public string AnimationClipName { get; init; } = "";

    public const string TriggerShow = "weaponShow";

    public const string TriggerHide = "weaponHide";

    public bool ShouldOverrideLayer { get; init; }

    public string OverrideLayerWeightName { get; init; } = "";

    public float OverrideLayerWeight { get; init; }

    public bool ShouldOverrideAttackDistance { get; init; }

    public float OverrideAttackDistance { get; init; } = 3;

    /// <summary>Creates a copy with its own attack settings, for another unit.</summary>
    public WeaponData Copy()
    {
        var copy = (WeaponData)MemberwiseClone();
        copy._attackSettings = null;
        return copy;
    }
}
