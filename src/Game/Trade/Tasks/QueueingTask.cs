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
        if (Agent is not
            { CharacterStockData: { } queuePlace, UsedCharacterFormation: { } queue, Shop: SceneComponent shop })
        {
            End(false);
            return;
        }

        var index = queue.IndexOf(queuePlace);
        if (index > 0)
        {
            var nextPlace = queue.Items[index - 1];
            BotVariableTarget.Value = nextPlace.Indicator.Object;
            if (nextPlace.Character is null)
                Agent.MoveUp(nextPlace);
            GoTo(Agent.CharacterStockData!.Indicator.Position);
        }
        else if (GoTo(queuePlace.Indicator.Position))
        {
            BotVariableTarget.Value = shop.Object;
            Buy();
        }
    }

    /// <summary>Resets the target, since customers would otherwise keep facing the shop on their way home.</summary>
    protected override void OnStop() => BotVariableTarget.Value = null;
}
