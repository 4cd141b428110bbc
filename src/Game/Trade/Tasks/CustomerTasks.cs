namespace Game.Trade;

/// <summary>Looks for a shop until there is one with room in its queue.</summary>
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

/// <summary>Goes to his place in the queue.</summary>
public abstract class GoToQueue<TCustomer> : WalkingTask<TCustomer> where TCustomer : CcCustomer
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
