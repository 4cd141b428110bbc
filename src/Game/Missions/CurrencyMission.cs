using System.Globalization;
using Game.Tables;

namespace Game.Missions;

/// <summary>A mission to get or spend an amount of a currency.</summary>
public abstract class CurrencyMission : CountingMission
{
    /// <summary>Maximum amount to bring to a building at once, as the hero can't carry everything.</summary>
    private const long MaxLoad = 8;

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

    /// <summary>Returns how much of an amount the player should bring next.</summary>
    protected static CurrencyAmount LoadOf(CurrencyData currency, long amount) => new(currency, Math.Clamp(amount, 0, MaxLoad));

    protected void Take(CurrencyAmount amount)
    {
        if (amount.Id == MissionData.ParamY)
            Add(amount.Amount);
    }
}
