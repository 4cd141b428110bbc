using Game.Units;
using R3;

namespace Game.Trade;

/// <summary>Waits until there is a queue without a seller.</summary>
public sealed class BotSellerSetTradeTent : ActionTask<CcSeller>
{
    protected override void OnUpdate()
    {
        if (Agent.CharacterFormation is null)
            Agent.SetWithoutSeller();
        if (Agent.CharacterFormation is not null)
            End();
    }
}

/// <summary>Goes to the seller's place at the queue.</summary>
public sealed class BotSellerMoveToSellPoint : ADisableColliderWhenExecuteActionTask<CcSeller>
{
    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    private CharacterView Seller => Agent.Entity.CharacterView.Value;

    protected override void OnExecute()
    {
        base.OnExecute();
        Seller.SetStoppingDistance(0);
    }

    protected override void OnUpdate()
    {
        var queueData = Agent.CharacterFormationProvider!.GetDataByCharacterFormation(Agent.CharacterFormation!);
        if (queueData?.TradeTriggerZonePlayer is not { } zone || !Seller.GoTo(zone.Transform.Position))
            return;

        BotVariableTarget.Value = Agent.CharacterFormation!.Items[0].Indicator.Object;
        End();
    }
}

/// <summary>Stays at the queue, and plays an animation whenever a customer pays.</summary>
public sealed class BotSellerPurchaseProcess : ActionTask<CcSeller>
{
    private IDisposable? _saleSubscription;

    protected override void OnExecute()
    {
        var seller = Agent.Get<CharacterView>()!;

        // Customers who walk past would push the seller away, and nobody would be served.
        seller.Agent?.IsParked = true;
        _saleSubscription = Agent.CharacterFormationProvider!.OnPurchaseProcessComplete
            .Subscribe(_ => seller.ApplyAnimationTrigger(UnitAnimations.Sell));
    }

    protected override void OnStop() => _saleSubscription?.Dispose();
}
