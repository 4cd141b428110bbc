/*
 * Adds an early end to the base mission's count of spending: when no harvest of the currency in
 * ParamY is found, the mission completes even short of its number. This is checked at the start
 * and after each payment in that currency.
 */
using Game.Controllers.Characters;
using Game.Controllers.CollectedResources;
using Game.Models.Currency;
using Game.Providers;
using Game.Settings.Reading;

namespace Game.Models.Missions.Kinds;

/// <summary>The first payments. A player who can't get any more of the currency has done enough.</summary>
[Kind(MissionTypes.SpendXResOfTypeYInZTutorial, To.Number, To.Currency, To.Building)]
public sealed class MissionSpendXResOfTypeYInZTutorial(IBuildingsProvider buildingsProvider,
    IResourceTargetProvider sources, ICharactersController charactersController,
    ICollectedResourceController collectedResourceController)
    : MissionSpendXResOfTypeYInZ(buildingsProvider, sources)
{
    private readonly ReachableHarvest _harvest = new(charactersController, collectedResourceController);

    protected override void Start()
    {
        // Whoever already holds enough needs no harvest: with 20 held and 15 required, nothing is
        // checked yet.
        if (CurrencyController.GetAmount(MissionData.ParamY) < Required)
            EndIfExhausted();
    }

    protected override void Spend(CurrencyAmount amount)
    {
        // Counted first, so that IsComplete below already includes this payment.
        base.Spend(amount);
        if (amount.Id == MissionData.ParamY)
            EndIfExhausted();
    }

    private void EndIfExhausted()
    {
        if (IsComplete || _harvest.FindNearest(MissionData.ParamY) is not null)
            return;
        UpdateProgress();
        Complete();
    }
}
