namespace Game.Trade;

/// <summary>Waits until there is a shop with a free place in its queue.</summary>
public abstract class ChooseShop<TCustomer> : WalkingTask<TCustomer> where TCustomer : CcCustomer
{
    protected override void OnUpdate()
    {
        Agent.ChooseShop();
        if (Agent.Shop is null)
            return;

        Agent.TakePlace();
        End();
    }
}

/// <summary>Goes to the customer's place in the queue.</summary>
public abstract class GoToQueue<TCustomer> : WalkingTask<TCustomer> where TCustomer : CcCustomer
{
    protected override void OnUpdate()
    {
        if (Agent.CharacterStockData is null)
            Agent.TakePlace();
        if (Agent.CharacterStockData is { } queuePlace && GoTo(queuePlace.Indicator.Position))
            End();
    }
}

/// <summary>Leaves the queue and goes home.</summary>
public abstract class GoHome<TCustomer> : WalkingTask<TCustomer> where TCustomer : CcCustomer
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
