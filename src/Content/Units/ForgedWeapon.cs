using Content.Effects;
using Content.Moments;
using Game.Units;
using R3;

namespace Content.Units;

/// <summary>Lets a soldier celebrate when a forge has improved his weapon.</summary>
internal sealed class ForgedWeapon : SceneComponent
{
    /// <summary>Time within which all soldiers of a squad celebrate, one after the other, in seconds.</summary>
    private const float MaxDelay = 0.6f;

    protected override void OnCreated() => Object.GetInParents<CharacterView>()!.OnParamChange
        .Where(static reason => reason == ECharacterParamChangeType.ForgeZone)
        .Subscribe(_ => Celebrate())
        .EndWith(this);

    private void Celebrate() => new Moment(Object)
        .At(MaxDelay * Loop.Random.NextSingle())
        .React([Object], UnitAnimations.BuffGet)
        .Sound("SwordSwing")
        .Call(() => BattleEffects.Armed.Show(Figure.PartOf(Object, Figure.Hand).Transform.Position));
}
