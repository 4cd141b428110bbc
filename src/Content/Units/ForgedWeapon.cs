using Content.Effects;
using Content.Moments;
using Game.Units;
using R3;

namespace Content.Units;

/// <summary>Lets a soldier celebrate when a forge has improved his weapon.</summary>
internal sealed class ForgedWeapon : SceneComponent
{
    /// <summary>The soldiers of a squad do this one after the other, within this time in seconds.</summary>
    private const float MaxDelay = 0.6f;

    protected override void OnCreated() => Object.GetInParents<CharacterView>()!.OnParamChange
        .Where(static reason => reason == ECharacterParamChangeType.ForgeZone).Subscribe(_ =>
            new Moment(Object).At(MaxDelay * Loop.Random.NextSingle()).React([Object], "buffGet").Sound("SwordSwing")
                .Call(() => BattleEffects.Armed.Show(Figure.PartOf(Object, Figure.Hand).Transform.Position))).EndWith(this);
}
