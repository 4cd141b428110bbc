namespace Game.Trade;

/// <summary>Looks for a counter until there is one that he may use.</summary>
public sealed class BotCounterTraderSetCounter : ActionTask<CcCounterTrader>
{
    protected override void OnUpdate()
    {
        Agent.SetCounterBuilding();
        if (Agent.CounterBuilding is not null)
            End();
    }
}

/// <summary>Goes to a free place at the counter.</summary>
public sealed class BotCounterTraderMoveToCounterBuilding : WalkingTask<CcCounterTrader>
{
    /// <summary>How far from a counter without places he stops.</summary>
    private const float Around = 1.5f;

    private Vector3 _place;

    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.TakeBotPoint();
        var (sin, cos) = MathF.SinCos(Loop.Random.NextSingle() * MathF.Tau);
        _place = Agent.BotPoint?.Position ?? Agent.CounterBuilding!.Transform.Position + new Vector3(sin, 0, cos) * Around;
    }

    protected override void OnUpdate()
    {
        if (!GoTo(_place))
            return;
        BotVariableTarget.Value = Agent.CounterBuilding!.CollectDropPoint?.Object ?? Agent.CounterBuilding.Object;
        End();
    }
}

public sealed class BotCounterTraderSetCashier : ChooseShop<CcCounterTrader>;

/// <summary>Makes room at the counter and goes to the desk.</summary>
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
