using System.Globalization;
using Game.Tables;

namespace Game.Missions;

/// <summary>A mission to get or spend an amount of a currency.</summary>
public abstract class CurrencyMission : CountingMission
{
    protected CurrencyData? Currency => field ??= CurrencyController.GetCurrencyDataById(MissionData.ParamY);

    protected string CurrencyName => Currency is null ? "" : CurrencyController.GetCaptionLocalize(Currency);

    public override string GetCaption() => string.Format(CultureInfo.InvariantCulture, CaptionTemplate, CurrencyName);

    public override CurrencyAmount? GetRewardForUiOffer() =>
        Currency is null ? null : new CurrencyAmount(Currency, Required);

    protected sealed override void Begin()
    {
        if (Currency is null || Required < 0)
            CompleteWithError($"{GetType().Name} ParamY is not valid for mission : {MissionData}");
        else
            Watch();
    }

    protected abstract void Watch();

    /// <summary>Adds an amount to the count if it is of the currency of the mission.</summary>
    protected void CountCurrency(CurrencyAmount amount)
    {
        if (amount.Id == MissionData.ParamY)
            AddToCount(amount.Amount);
    }
}
