using Game.Units;

namespace Game.Workshops;

/// <summary>Goes to a pile. With goods on his back he has nothing to fetch.</summary>
public sealed class BotTransporterMoveToCollectZone : ACarrierWalkTask<CcResourceTransporter>
{
    protected override void OnExecute()
    {
        base.OnExecute();
        if (Agent.Entity.CharacterView.Value.IsEmptyStack())
            Agent.ChooseErrand();
        else
            End();
    }

    protected override void OnUpdate()
    {
        if (Agent.ActualCollectZone is { } pile)
        {
            if (GoTo((pile.CollectTriggerZone?.Transform ?? pile.Transform).Position))
                End();
            return;
        }

        if (!Clock.EveryThirtieths(15, Agent.Entity.CreationIndex))
            return;
        Agent.ChooseErrand();
        Agent.ShowWhyIdle(isFull: false, Agent.ActualCollectZone is null ? Agent.GetMissing() : null);
    }
}

/// <summary>Takes from the pile what is wanted elsewhere. He fails if it has gone meanwhile.</summary>
public sealed class BotTransporterCollect : ActionTask<CcResourceTransporter>
{
    private bool _hasBegun;

    private CharacterView Porter => Agent.Entity.CharacterView.Value;

    protected override void OnExecute()
    {
        _hasBegun = false;
        if (!Porter.IsEmptyStack())
            End();
    }

    protected override void OnUpdate()
    {
        // One after the other: the hero takes all that lies there.
        if (Agent.ActualCollectZone is not
            { CollectTriggerZone: { CurrencyTween: null, DropInPlayerSequence: null } zone, StockZone: { } pile })
            return;
        if (_hasBegun)
            End(!Porter.IsEmptyStack());
        else
            Porter.DropLootFromStockZone(Agent.GetOrder(), zone, pile, complete: null);
        _hasBegun = true;
    }
}

/// <summary>Brings his goods to somebody who has room for them.</summary>
public sealed class BotTransporterMoveToDropZone : ACarrierWalkTask<CcResourceTransporter>
{
    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.ChooseGoalForLoad();
    }

    protected override void OnUpdate()
    {
        if (Agent.ActualGoal is { } goal)
        {
            if (GoTo(goal.Place))
                End();
            return;
        }

        if (!Clock.EveryThirtieths(15, Agent.Entity.CreationIndex))
            return;
        Agent.ChooseGoalForLoad();
        Agent.ShowWhyIdle(isFull: Agent.ActualGoal is null, missing: null);
    }
}

/// <summary>Unloads. He fails if others have filled the shelves before him.</summary>
public sealed class BotTransporterDrop : ActionTask<CcResourceTransporter>
{
    protected override void OnUpdate()
    {
        if (Agent is not { ActualGoal: { } goal, Entity.CharacterView.Value: { } porter } || porter.IsEmptyStack())
        {
            End();
            return;
        }

        goal.Unload(porter);
        if (!goal.IsBusy)
            End(false);
    }
}
