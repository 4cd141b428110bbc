using Game.Buildings;
using Game.Tables;
using Game.Units;

namespace Game.Missions;

/// <summary>
/// Spending missions of the tutorial. They are also complete if the player can't reach any more of the currency.
/// </summary>
[Kind(MissionTypes.SpendXResOfTypeYInZTutorial, ReferenceKind.Number, ReferenceKind.Currency, ReferenceKind.Building)]
public sealed class MissionSpendXResOfTypeYInZTutorial(IBuildingsProvider buildingsProvider,
    ICharactersController charactersController, ICollectedResourceController collectedResourceController)
    : MissionSpendXResOfTypeYInZ(buildingsProvider)
{
    private readonly ReachableHarvest _harvest = new(charactersController, collectedResourceController);

    protected override void Start()
    {
        if (CurrencyController.GetAmount(MissionData.ParamY) < Required)
            EndIfExhausted();
    }

    protected override void Spend(CurrencyAmount amount)
    {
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
