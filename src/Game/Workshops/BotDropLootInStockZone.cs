using Game.Harvest;

namespace Game.Workshops;

/// <summary>Unloads goods as long as there is space on the pile.</summary>
public sealed class BotDropLootInStockZone : ActionTask<CcResourceHarvest>
{
    protected override void OnUpdate()
    {
        if (Agent.CollectionZone is { } pile)
            Agent.Entity.CharacterView.Value.DropLootInStockZone(pile, Agent.UiStorageErrorView);
    }
}
