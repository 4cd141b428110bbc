using Game.Goods;
using Game.Rewards;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Rewards for watching are larger.</summary>
/// <param name="rewardProvider">Asks in turn what was learned about rewards.</param>
[Kind("RW_coins_mult_plus_X", To.CommaNumber)]
public sealed class UpgradeRWCoinsMultPlusX(string sequenceType, IUpgradeTechnologiesSequenceController research,
    AdsData adsData, Lazy<IRewardProvider> rewardProvider) : AUpgradeBase(sequenceType, research), IUpgradeRWCoinsMultPlusX
{
    public float GetValue() => Research.GetApplyValueXBySequenceType(SequenceType);

    public float GetUpgradeValue(float value) => GetValue() + value;

    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        if (rewardProvider.Value.GetDefaultReward() is not { } reward)
            return null;
        var record = Research.GetOrCreateUpgradeSequenceDto(sequenceId);
        var now = GetUpgradeValue(adsData.RwChestMultiplier);
        var then = now + sequenceData.GetFloatParseValueX();
        var next = new NextUpgrade(0, 0, Research.IsPenultimate(record));
        if (!Research.IsDone(record))
        {
            var row = Research.GetTechnologiesDataProvider().GetTechnoSequencesDataById(sequenceId, record.level + 1);
            next = next with { Level = record.level + 1, Value = GetAmount(reward, then + row.GetFloatParseValueX()) };
        }

        return GetTweenerPlusStartAndEndValues(GetAmount(reward, now), GetAmount(reward, then), sequenceId, template, text,
            next);
    }

    private int GetAmount(CurrencyAmount reward, float multiplier) =>
        rewardProvider.Value.GetSmartRewardAmountByPlayerLevel(reward.Amount, reward.Id, multiplier);
}
