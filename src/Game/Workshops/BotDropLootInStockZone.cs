using Game.Harvest;

namespace Game.Workshops;

/// <summary>Unloads as long as there is room on the pile.</summary>
public sealed class BotDropLootInStockZone : ActionTask<CcResourceHarvest>
{
    protected override void OnUpdate()
    {
        if (Agent.CollectionZone is { } pile)
            Agent.Entity.CharacterView.Value.DropLootInStockZone(pile, Agent.UiStorageErrorView);
    }
}
