/*
 * Adds up the learned levels into a bonus to the multiplier for advertisement rewards. The
 * description turns multipliers into amounts of the default reward through the reward provider, so
 * it shows what the player would receive before and after the level.
 */
using Game.Online;
using Game.Rewards;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Increases the rewards for advertisements.</summary>
/// <param name="rewardProvider">Lazy, since it depends on this technology itself.</param>
[Kind("RW_coins_mult_plus_X", ReferenceKind.CommaNumber)]
public sealed class UpgradeRWCoinsMultPlusX(string sequenceType, IUpgradeTechnologiesSequenceController research,
    AdsData adsData, Lazy<IRewardProvider> rewardProvider) : AUpgradeBase(sequenceType, research), IUpgradeRWCoinsMultPlusX
{
    public float GetValue() => Research.GetApplyValueXBySequenceType(SequenceType);

    /// <summary>
    /// The bonus is added to the multiplier, not multiplied by it: 2 with 0.5 learned gives 2.5.
    /// </summary>
    public float GetUpgradeValue(float value) => GetValue() + value;

    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        if (rewardProvider.Value.GetDefaultReward() is not { } reward)
            return null;

        var record = Research.GetOrCreateUpgradeSequenceDto(sequenceId);
        var currentMultiplier = GetUpgradeValue(adsData.RwChestMultiplier);
        // With a chest multiplier of 2, 0.5 learned and 0.25 for this level, the amounts are
        // computed for 2.5 and 2.75.
        var newMultiplier = currentMultiplier + sequenceData.GetFloatParseValueX();
        var next = new NextUpgrade(Value: 0, Level: 0, Research.IsPenultimate(record));
        // A finished technology has no further row to look up, so the next value and level stay 0.
        if (!Research.IsDone(record))
        {
            var nextLevel = record.level + 1;
            var row = Research.GetTechnologiesDataProvider().GetTechnoSequencesDataById(sequenceId, nextLevel);

            // For this technology, the whole new amount is shown instead of the increase.
            next = next with { Level = nextLevel, Value = GetAmount(reward, newMultiplier + row.GetFloatParseValueX()) };
        }

        // Both ends are passed as full amounts, since the provider computes each from its
        // multiplier.
        return GetTweenerPlusStartAndEndValues(GetAmount(reward, currentMultiplier), GetAmount(reward, newMultiplier),
            sequenceId, template, text, next);
    }

    private int GetAmount(CurrencyAmount reward, float multiplier) =>
        rewardProvider.Value.GetSmartRewardAmountByPlayerLevel(reward.Amount, reward.Id, multiplier);
}
