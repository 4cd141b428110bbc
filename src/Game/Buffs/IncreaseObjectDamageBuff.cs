/*
 * Adds DamagePercent to the player's ObjectDamage multiplier at the start and subtracts it at the
 * end, so both must use the same value.
 */
using Game.App;
using Game.Saves;

namespace Game.Buffs;

/// <summary>Multiplies the damage of the hero to trees, rocks and other objects that can be harvested.</summary>
public sealed class IncreaseObjectDamageBuff(
    IBuffDatabase buffDatabase,
    ITimeProvider timeProvider,
    AttributeContext attributeContext,
    IUpgradeRWx3BoostDurationPlusX boostDurationUpgrade)
    : ADurationBuffWithVariables<IncreaseObjectDamageVariable>(buffDatabase, timeProvider)
{
    public override EBuffType Type => EBuffType.IncreaseObjectDamage;

    protected override float Bonus => boostDurationUpgrade.GetValue();

    public override void OnInit(BuffEntity buff)
    {
        base.OnInit(buff);
        // With a DamagePercent of 0.5, a multiplier of 1 becomes 1.5. Missing variables count as
        // 0, and without a player entity nothing changes.
        attributeContext.PlayerEntity?.IncMul(EAttributeType.ObjectDamage, Variables?.DamagePercent ?? 0);
    }

    public override void OnComplete(BuffEntity buff) =>
        attributeContext.PlayerEntity?.SubMul(EAttributeType.ObjectDamage, Variables?.DamagePercent ?? 0);
}
