using Game.Tables;
using Game.Units;

namespace Game.Equipment;

/// <summary>A weapon or tool: its model, how it strikes and how it is swung.</summary>
public sealed class WeaponData : PicturedDefinition
{
    private IAttackSettings? _attackSettings;

    public string Id => Name;

    /// <summary>Better models of the same tool, each with an id of its own.</summary>
    public IReadOnlyList<WeaponData> WeaponDataVariant { get; init; } = [];

    public Template<WeaponView>? WeaponView { get; init; }

    /// <summary>Settings remember the strike that runs, so each weapon in a hand makes its own.</summary>
    public Func<IAttackSettings>? MakeAttackSettings { get; init; }

    public IAttackSettings? AttackSettings => _attackSettings ??= MakeAttackSettings?.Invoke();

    public string AnimationTrigger { get; init; } = "";

    /// <summary>Multiplies both the length of a strike and its damage.</summary>
    public float SpeedAnimationModifier { get; init; } = 1;

    public float AdditionalAttackModifier { get; init; } = 1;

    /// <summary>The clip whose length times the strike.</summary>
    public string AnimationClipName { get; init; } = "";

    public const string TriggerShow = "weaponShow";

    public const string TriggerHide = "weaponHide";

    public bool ShouldOverrideLayer { get; init; }

    public string OverrideLayerWeightName { get; init; } = "";

    public float OverrideLayerWeight { get; init; }

    public bool ShouldOverrideAttackDistance { get; init; }

    public float OverrideAttackDistance { get; init; } = 3;

    /// <summary>The same weapon for another hand.</summary>
    public WeaponData Copy()
    {
        var copy = (WeaponData)MemberwiseClone();
        copy._attackSettings = null;
        return copy;
    }
}
