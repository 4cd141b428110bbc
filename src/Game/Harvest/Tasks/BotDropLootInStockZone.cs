namespace Game.Harvest;

/// <summary>Unloads goods as long as there is space for them.</summary>
public sealed class BotDropLootInStockZone : ActionTask<CcResourceHarvest>
{
    protected override void OnUpdate() => Agent.Unload();
}
