/*
 * Works out the selling price of a currency as its base price from the table plus the learned
 * increases. The two parts can also be read separately, which the description needs to show the
 * change.
 */
using Game.Goods;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Increases the price at which a currency is sold.</summary>
[Kind("Sellprice_X_plus_Y", ReferenceKind.Currency, ReferenceKind.Number)]
public sealed class UpgradeSellPriceXPlusY(string sequenceType, IUpgradeTechnologiesSequenceController research,
    GameData gameData) : AUpgradeBase(sequenceType, research), IUpgradeSellPriceXPlusY
{
    /// <summary>
    /// For a currency that isn't in the table, the price counts as 0 and only the learned increase
    /// is returned.
    /// </summary>
    public long GetValue(string currencyId) => GetPrice(currencyId, nameof(GetValue)) + GetApplyValue(currencyId);

    public long GetBaseValue(string currencyId) => GetPrice(currencyId, nameof(GetBaseValue));

    public int GetApplyValue(string currencyId) => Research.GetIntApplyValueYByX(SequenceType, currencyId);

    public override Tween GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        var currencyId = sequenceData.ValueX;
        return GetTweenerPlus((int)GetBaseValue(currencyId), GetApplyValue(currencyId), sequenceData.GetIntParseValueY(),
            sequenceId, template, text, GetNextData(sequenceId, parseValueY: true));
    }

    /// <summary>
    /// The caller's name goes into the log, to show which of the public methods was given the
    /// unknown id.
    /// </summary>
    private int GetPrice(string currencyId, string callerName)
    {
        if (gameData.GetDataBase<CurrenciesData>().GetDataById(currencyId) is { } row)
            return row.BasePrice;

        Log.Error($"{callerName} error not found currencyId = {currencyId}");
        return 0;
    }
}
