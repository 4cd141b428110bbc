using Engine.Behaviour;
using Engine.Scenes;
using Game.Models.Character;
using Game.ObjectComponents.Characters;

namespace Game.Tasks.Actions.Trade;

/// <summary>Looks for a stall until there is one with room in its queue.</summary>
public sealed class BotTraderSetTradeTent : ActionTask<CcTrader>
{
    protected override void OnUpdate()
    {
        Agent.SetTradeTent();
        if (Agent.TradeTent is null)
            return;
        Agent.TakePlace();
        End();
    }
}

/// <summary>Goes to his place in the queue.</summary>
public sealed class BotPurchaseMoveToTradePoint : WalkingTask<CcTrader>
{
    protected override void OnUpdate()
    {
        if (Agent.CharacterStockData is null)
            Agent.TakePlace();
        if (Agent.CharacterStockData is { } place && GoTo(place.Indicator.Position))
            End();
    }
}

/// <summary>Takes home what he has bought.</summary>
public sealed class BotPurchaseMoveToSpawnPoint : WalkingTask<CcTrader>
{
    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.LeaveQueue();
    }

    protected override void OnUpdate()
    {
        if (Agent.SpawnPointTransform is { } home && GoTo(home.Position))
            End();
    }
}

/// <summary>Turns to whatever the other tasks of a shop bot look at.</summary>
public sealed class BotRotationToVariableTarget : ActionTask<CharacterView>
{
    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    protected override void OnUpdate()
    {
        if (BotVariableTarget.Value is { } target)
            Turning.Towards(Transform, target.Transform.Position - Transform.Position, Clock.Delta * SpeedRotate.Value);
    }
}
