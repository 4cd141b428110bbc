namespace Game.Trade;

/// <summary>Base class of tasks in which customers move up in a queue. Derived classes define what happens at its head.</summary>
public abstract class QueueingTask<TCustomer> : WalkingTask<TCustomer> where TCustomer : CcCustomer
{
    /// <summary>The object that the customer faces.</summary>
    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    /// <summary>Called in every frame while the customer stands at the head of the queue.</summary>
    protected abstract void Buy();

    protected override void OnUpdate()
    {
        if (Agent is not { CharacterStockData: { } place, UsedCharacterFormation: { } queue, Shop: SceneComponent shop })
        {
            End(false);
            return;
        }

        var index = queue.IndexOf(place);
        if (index > 0)
        {
            var ahead = queue.Items[index - 1];
            BotVariableTarget.Value = ahead.Indicator.Object;
            if (ahead.Character is null)
                Agent.MoveUp(ahead);
            GoTo(Agent.CharacterStockData!.Indicator.Position);
        }
        else if (GoTo(place.Indicator.Position))
        {
            BotVariableTarget.Value = shop.Object;
            Buy();
        }
    }

    /// <summary>Customers would otherwise keep facing the shop on their way home.</summary>
    protected override void OnStop() => BotVariableTarget.Value = null;
}
