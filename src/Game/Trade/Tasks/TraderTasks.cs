using Game.Units;

namespace Game.Trade;

public sealed class BotTraderSetTradeTent : ChooseShop<CcTrader>;

public sealed class BotPurchaseMoveToTradePoint : GoToQueue<CcTrader>;

public sealed class BotPurchaseMoveToSpawnPoint : GoHome<CcTrader>;

/// <summary>Turns the character towards the target that its other tasks set.</summary>
public sealed class BotRotationToVariableTarget : ActionTask<CharacterView>
{
    /// <summary>Turning speed, as a fraction of the remaining angle per second.</summary>
    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    protected override void OnUpdate()
    {
        if (BotVariableTarget.Value is { } target)
            Turning.Towards(Transform, target.Transform.Position - Transform.Position, Clock.Delta * SpeedRotate.Value);
    }
}
