namespace Game.Trade;

/// <summary>Waits until there is a counter that the customer can use.</summary>
public sealed class BotCounterTraderSetCounter : ActionTask<CcCounterTrader>
{
    protected override void OnUpdate()
    {
        Agent.SetCounterBuilding();
        if (Agent.CounterBuilding is not null)
            End();
    }
}

/// <summary>Goes to a free position at the counter.</summary>
public sealed class BotCounterTraderMoveToCounterBuilding : WalkingTask<CcCounterTrader>
{
    /// <summary>Distance at which customers stop if the counter has no positions for them.</summary>
    private const float StopDistance = 1.5f;

    private Vector3 _goal;

    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.TakeBotPoint();
        var (sin, cos) = MathF.SinCos(Loop.Random.NextSingle() * MathF.Tau);
        var besideCounter = Agent.CounterBuilding!.Transform.Position + new Vector3(sin, 0, cos) * StopDistance;
        _goal = Agent.BotPoint?.Position ?? besideCounter;
    }

    protected override void OnUpdate()
    {
        if (!GoTo(_goal))
            return;

        BotVariableTarget.Value = Agent.CounterBuilding!.CollectDropPoint?.Object ?? Agent.CounterBuilding.Object;
        End();
    }
}

public sealed class BotCounterTraderSetCashier : ChooseShop<CcCounterTrader>;

/// <summary>Frees the position at the counter and goes to the cashier desk.</summary>
public sealed class BotCounterTraderMoveToCashierBuilding : GoToQueue<CcCounterTrader>
{
    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.LeaveBotPoint();
    }
}

public sealed class BotPurchaseCounterMoveToSpawnPoint : GoHome<CcCounterTrader>
{
    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.LeaveBotPoint();
    }
}
