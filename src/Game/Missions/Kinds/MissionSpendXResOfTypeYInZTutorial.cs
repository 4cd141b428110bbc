/*
 * Adds a way out to the spending mission: it also completes when no source of the currency can be
 * found. This is checked at the start and after each spending of that currency.
 */
using Game.Buildings;
using Game.Tables;
using Game.Units;

namespace Game.Missions;

/// <summary>
/// Spending missions of the tutorial. They are also complete if the player can't reach any more of the currency.
/// </summary>
[Kind(MissionTypes.SpendXResOfTypeYInZTutorial, ReferenceKind.Number, ReferenceKind.Currency, ReferenceKind.Building)]
public sealed class MissionSpendXResOfTypeYInZTutorial(IBuildingsProvider buildingsProvider,
    ICharactersController charactersController, ICollectedResourceController collectedResources)
    : MissionSpendXResOfTypeYInZ(buildingsProvider)
{
    private readonly ReachableHarvest _harvest = new(charactersController, collectedResources);

    protected override void CompleteIfNotNeeded()
    {
        // A player who already holds enough can finish without a source. With 4 held and 10
        // required, the search decides.
        if (CurrencyController.GetAmount(MissionData.ParamY) < Required)
            CompleteIfExhausted();
    }

    protected override void CountSpending(CurrencyAmount amount)
    {
        // Counted first, so that a spending that reaches the goal is seen as complete in the check
        // below.
        base.CountSpending(amount);
        if (amount.Id == MissionData.ParamY)
            CompleteIfExhausted();
    }

    private void CompleteIfExhausted()
    {
        if (IsComplete || _harvest.FindNearest(MissionData.ParamY) is not null)
            return;

        UpdateProgress();
        Complete();
    }
}
