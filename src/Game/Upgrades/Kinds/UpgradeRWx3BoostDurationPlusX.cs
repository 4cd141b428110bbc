/*
 * Adds up the learned levels into extra seconds for the boost of type IncreaseObjectDamage. The
 * description starts from the duration in the buff database, while applying a level goes through
 * the current buffs and replaces the duration of those that match.
 */
using Game.Buffs;
using Game.Saves;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Extends the harvest boost, including one that is active.</summary>
[Kind("RW_x3boost_duration_plus_X", ReferenceKind.Number)]
public sealed class UpgradeRWx3BoostDurationPlusX(string sequenceType, IUpgradeTechnologiesSequenceController research,
    IBuffGroupUtils buffGroupUtils, IBuffDatabase buffDatabase)
    : AUpgradeBase(sequenceType, research), IUpgradeRWx3BoostDurationPlusX
{
    /// <summary>Returns the additional seconds.</summary>
    public int GetValue() => (int)Research.GetApplyValueXBySequenceType(SequenceType);

    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        // Null if the database has no such buff or the buff lacks these variables; there is then
        // no duration to describe.
        var boost = buffDatabase.Get(EBuffType.IncreaseObjectDamage)?.GetVariables<IncreaseObjectDamageVariable>();
        if (boost is null)
            return null;

        return GetTweenerPlus((int)boost.Duration, GetValue(), sequenceData.GetIntParseValueX(), sequenceId, template, text,
            GetNextData(sequenceId, parseValueY: false));
    }

    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects)
    {
        // An active boost gets the bonus of all learned levels, not only that of the new one.
        var additionalSeconds = GetValue();
        // The group is disposed when the method ends, so the list mustn't be kept for later use.
        using var _ = buffGroupUtils.GetBuffGroup(out var allBuffs);
        foreach (var buff in allBuffs)
        {
            // Skips buffs that aren't applied, are already destroyed or have no duration to
            // replace.
            if (buff is { IsApplied: true, IsDestroyed: false, HasDuration: true }
                && buff.BuffType.Value == EBuffType.IncreaseObjectDamage)
            {
                buff.ReplaceDuration(buff.Duration.Seconds + additionalSeconds);
            }
        }
    }
}
