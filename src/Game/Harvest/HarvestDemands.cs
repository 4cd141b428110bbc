using Game.Units;
using Game.World;

namespace Game.Harvest;

/// <summary>What the hero must own and have learned before a tree or a rock yields to him.</summary>
internal sealed class HarvestDemands(InteractiveObject owner, IPlayerService playerService, SignalBus signalBus)
{
    /// <param name="tells">The player reads what is missing.</param>
    public bool AreMetBy(CharacterView hero, bool tells)
    {
        // Both, so that the player hears of all that is missing.
        var isExperienced = IsExperienced(tells);
        return HasLearned(hero, tells) && isExperienced;
    }

    public void AskForTool()
    {
        if (owner.GetWeaponTarget() is { } tool)
            signalBus.Fire(new SignalShowRequiredTool(tool.Id, owner.Transform.Position));
    }

    private bool IsExperienced(bool tells)
    {
        if (playerService.Player.Level.CurrentValue >= owner.RequiresPlayerLevel)
            return true;
        if (tells)
            signalBus.Fire(new SignalShowRequiredPlayerLevel(owner.RequiresPlayerLevel, owner.Transform.Position));
        return false;
    }

    private bool HasLearned(CharacterView hero, bool tells)
    {
        var upgrade = hero.UpgradeSequenceDtoList.Find(line => line.Type == owner.RequiresUpgradeType);
        if (upgrade is null || upgrade.Level >= owner.RequiresUpgradeLevel)
            return true;
        // Players count the levels from 1.
        if (tells)
            signalBus.Fire(new SignalShowRequiredUpgradeLevel(owner.RequiresUpgradeLevel + 1, owner.Transform.Position, upgrade.Type));
        return false;
    }
}
