using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <summary>
/// Goes to a pile with goods that are needed somewhere. If the porter already carries goods, this task ends at once.
/// </summary>
public sealed class BotTransporterMoveToCollectZone : ACarrierWalkTask<CcResourceTransporter>
{
    protected override void OnExecute()
    {
        base.OnExecute();
        if (Agent.Entity.CharacterView.Value.IsEmptyStack())
            Agent.SetActualCollectZone();
        else
            End();
    }

    protected override void OnUpdate()
    {
        if (Agent.ActualCollectZone is { } pile)
        {
            var collectPoint = pile.CollectTriggerZone?.Transform ?? pile.Transform;
            if (GoTo(collectPoint.Position))
                End();
            return;
        }

        // Searches again twice a second.
        if (!Clock.EveryThirtieths(15, Agent.Entity.CreationIndex))
            return;

        Agent.SetActualCollectZone();
        Agent.ShowWhyIdle(isFull: false, Agent.ActualCollectZone is null ? Agent.GetMissing() : null);
    }
}

/// <summary>Takes the needed goods from the pile. Fails if they are gone in the meantime.</summary>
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
        // Waits while someone else is collecting: the hero takes the whole pile.
        if (Agent.ActualCollectZone is not
            { CollectTriggerZone: { CurrencyTween: null, DropInPlayerSequence: null } zone, StockZone: { } stockZone })
        {
            return;
        }

        if (_hasBegun)
        {
            End(!Porter.IsEmptyStack());
            return;
        }

        Porter.DropLootFromStockZone(Agent.GetOrder(), zone, stockZone, complete: null);
        _hasBegun = true;
    }
}

/// <summary>Brings the goods to a building that has space for them.</summary>
public sealed class BotTransporterMoveToDropZone : ACarrierWalkTask<CcResourceTransporter>
{
    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.SetActualDropZone();
    }

    protected override void OnUpdate()
    {
        if (Agent.ActualDestination is { } goal)
        {
            if (GoTo(goal.Position))
                End();
            return;
        }

        // Searches again twice a second.
        if (!Clock.EveryThirtieths(15, Agent.Entity.CreationIndex))
            return;

        Agent.SetActualDropZone();
        Agent.ShowWhyIdle(isFull: Agent.ActualDestination is null, missing: null);
    }
}

/// <summary>Unloads the goods. Fails if there is no space left for them.</summary>
public sealed class BotTransporterDrop : ActionTask<CcResourceTransporter>
{
    protected override void OnUpdate()
    {
        if (Agent is not { ActualDestination: { } goal, Entity.CharacterView.Value: { } porter } || porter.IsEmptyStack())
        {
            End();
            return;
        }

        goal.Unload(porter);
        if (!goal.IsBusy)
            End(false);
    }
}
