namespace Game.Trade;

/// <summary>Moves up the queue. What happens at its head is for those who pay there.</summary>
public abstract class QueueingTask<TCustomer> : WalkingTask<TCustomer> where TCustomer : CcCustomer
{
    /// <summary>What he faces.</summary>
    public Parameter<SceneObject> BotVariableTarget { get; init; } = Bound<SceneObject>();

    /// <summary>Called in every frame in which he stands at the head.</summary>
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

    /// <summary>Or he would walk home backwards.</summary>
    protected override void OnStop() => BotVariableTarget.Value = null;
}
