using Game.App;
using Game.Saves;

namespace Game.Buffs;

/// <summary>Multiplies the damage of the hero to trees, rocks and other objects that can be harvested.</summary>
public sealed class IncreaseObjectDamageBuff(IBuffDatabase database, ITimeProvider timeProvider, AttributeContext attributes,
    IUpgradeRWx3BoostDurationPlusX technologies)
    : ADurationBuffWithVariables<IncreaseObjectDamageVariable>(database, timeProvider)
{
    public override EBuffType Type => EBuffType.IncreaseObjectDamage;

    protected override float Bonus => technologies.GetValue();

    public override void OnInit(BuffEntity buff)
    {
        base.OnInit(buff);
        attributes.PlayerEntity?.IncMul(EAttributeType.ObjectDamage, Variables?.DamagePercent ?? 0);
    }

    public override void OnComplete(BuffEntity buff) =>
        attributes.PlayerEntity?.SubMul(EAttributeType.ObjectDamage, Variables?.DamagePercent ?? 0);
}
