using Game.Goods;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: own an amount of a currency, including what the hero carries.</summary>
public sealed class TsCheckCurrency : TutorialStep
{
    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly ICharactersController _charactersController = null!;

    private long _accumulatedAmount;

    public required CurrencyAmount Currency { get; init; }

    /// <summary>Source of the currency, for the arrow. Null for no arrow.</summary>
    public SceneObject? TargetIndication { get; init; }

    /// <summary>Whether only amounts count that the player gets during the step.</summary>
    public bool CountOnPickup { get; init; }

    private bool IsEnough => CountOnPickup
        ? _accumulatedAmount >= Currency.Amount
        : _currencyController.GetAmount(Currency.Id) + _charactersController.GetStackAmount(Currency.Currency!)
            >= Currency.Amount;

    protected override void ActivateStep()
    {
        if (!Currency.IsValid)
        {
            Log.Error($"{Object.Name} tutorial step error currency not valid", this);
            return;
        }

        if (!CountOnPickup && IsEnough)
        {
            Complete();
            return;
        }

        if (TargetIndication is { } source)
            PointTo(source.Transform);
        _currencyController.OnCurrencyAdd.Merge(_charactersController.OnStack)
            .Where(amount => amount.Id == Currency.Id).Subscribe(Count).AddTo(Disposable);
    }

    private void Count(CurrencyAmount amount)
    {
        _accumulatedAmount += amount.Amount;
        if (IsEnough)
            Complete();
    }
}
