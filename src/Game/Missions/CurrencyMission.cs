using System.Globalization;
using Game.Goods;

namespace Game.Missions;

/// <summary>So much of a currency has to change hands.</summary>
public abstract class CurrencyMission : CountingMission
{
    /// <summary>Worth the way to a building: he may not be able to carry all at once.</summary>
    private const long Load = 8;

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

    /// <summary>What to set out with of all that is to be brought.</summary>
    protected static CurrencyAmount LoadOf(CurrencyData currency, long amount) => new(currency, Math.Clamp(amount, 0, Load));

    protected void Take(CurrencyAmount amount)
    {
        if (amount.Id == MissionData.ParamY)
            Add(amount.Amount);
    }
}
