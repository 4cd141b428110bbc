using Game.Units;
using Game.World;

namespace Game.Harvest;

/// <summary>Checks whether the player has the level and the upgrades that a harvestable object requires.</summary>
internal sealed class HarvestDemands(InteractiveObject owner, IPlayerService playerService, SignalBus signalBus)
{
    /// <param name="showMissing">Whether the player is told what is missing.</param>
    public bool AreMetBy(CharacterView hero, bool showMissing)
    {
        // The level and the upgrade are always checked, so that the player is told everything that is missing.
        var hasPlayerLevel = CheckPlayerLevelCondition(showMissing);
        return CheckUpgradeSequenceLevelCondition(hero, showMissing) && hasPlayerLevel;
    }

    public void AskForTool()
    {
        if (owner.GetWeaponTarget() is { } tool)
            signalBus.Fire(new SignalShowRequiredTool(tool.Id, owner.Transform.Position));
    }

    private bool CheckPlayerLevelCondition(bool showMissing)
    {
        if (playerService.Player.Level.CurrentValue >= owner.RequiresPlayerLevel)
            return true;

        if (showMissing)
            signalBus.Fire(new SignalShowRequiredPlayerLevel(owner.RequiresPlayerLevel, owner.Transform.Position));
        return false;
    }

    private bool CheckUpgradeSequenceLevelCondition(CharacterView hero, bool showMissing)
    {
        var upgrade = hero.UpgradeSequenceDtoList.Find(record => record.Type == owner.RequiresUpgradeType);
        if (upgrade is null || upgrade.Level >= owner.RequiresUpgradeLevel)
            return true;

        // Displayed levels start at 1.
        if (showMissing)
        {
            signalBus.Fire(new SignalShowRequiredUpgradeLevel(owner.RequiresUpgradeLevel + 1, owner.Transform.Position,
                upgrade.Type));
        }

        return false;
    }
}
