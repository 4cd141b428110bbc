/*
 * Sends the worker to the stock zone's pile, setting the destination again in each update until he
 * is near enough.
 */
using Engine.Behaviour;
using Game.ObjectComponents.Characters;
using Game.Utils;

namespace Game.Tasks.Actions;

/// <summary>Carries the harvest to the pile.</summary>
public sealed class BotHarvestMoveToStockZone : ADisableColliderWhenExecuteActionTask<CcResourceHarvest>
{
    private const float Tolerance = 0.1f;

    public Parameter<float> Distance { get; init; } = 1;

    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.Entity.CharacterView.Value.SetStoppingDistance(Distance.Value);
    }

    protected override void OnUpdate()
    {
        // Without a pile the task neither moves him nor ends; it looks again at the next update.
        if (Agent.CollectionZone?.StockZone is not { } pile)
            return;
        var place = pile.Transform.Position;
        // With the default distance of 1 he has arrived within 1.1.
        if (CharactersHelper.FlatDistance(Transform.Position, place) > Distance.Value + Tolerance)
            Agent.Entity.CharacterView.Value.SetDestination(place);
        else
            End();
    }
}
