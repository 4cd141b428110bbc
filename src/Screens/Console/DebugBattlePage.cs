using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.UiViews.Console;

/// <summary>Changes the battle energy and the outcome of the current battle.</summary>
public sealed class DebugBattlePage(
    ISceneController sceneController,
    ICharactersController charactersController,
    IBuildingsController buildingsController,
    IBuildingsProvider buildingsProvider,
    IPlayerService playerService,
    IBallistaService ballistaService,
    GameData gameData) : IConsolePage
{
    public string Name => "Battle";

    /// <summary>Position from which the castle of the island is captured.</summary>
    private Transform? CastleEntrance
    {
        get
        {
            var castle = buildingsProvider.GetBuildingViewById(BuildingData.CastleId) as CompleteLevelTriggerZone;
            return castle?.TriggerZone?.Transform;
        }
    }

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        var energy = playerService.GetBattleEnergy(out var maxEnergy, out _);
        yield return new($"Energy: {energy} of {maxEnergy}",
            text => SetEnergy(int.TryParse(text, out var newEnergy) ? newEnergy : maxEnergy));
        yield return new("Energy: 0", () => SetEnergy(0));

        // For testing how the energy refills.
        yield return new("Energy: maximum - 1", () => SetEnergy(maxEnergy - 1));
        yield return new("Energy: 1 less than a battle costs", () => SetEnergy(gameData.battleEnergyBattleCost - 1));
        yield return new("Reset the ballista's level", ballistaService.Reset);
        if (!sceneController.IsTravelLevel)
            yield break;

        if (buildingsProvider.GetBallista() is { } ballista)
            yield return new("Reset the ballista's cooldown", ballista.Ballista.Data.ResetCooldown);
        var canReachCastle = CanReachCastle();
        yield return ConsoleEntry.Fact($"The hero can walk to the castle: {(canReachCastle ? "yes" : "no")}");
        yield return new("Win now", Victory);
        yield return new("Kill all enemies", charactersController.KillAllEnemies);
        yield return new("Destroy all enemy buildings", buildingsController.DestroyAllEnemyBuildings);
        yield return new("Kill the hero", () =>
        {
            if (charactersController.PlayerMain is { } hero)
                hero.ApplyDamage(new DamageData(hero.Health.Value, Damaging: null), isBaseTarget: true);
        });
    }

    private void SetEnergy(int energy)
    {
        playerService.SpendBattleEnergy(playerService.GetBattleEnergy(out var maxEnergy, out _));
        playerService.AddBattleEnergy(Math.Clamp(energy, 0, maxEnergy));
    }

    /// <summary>Destroys all enemies and moves the hero to the entrance of the castle, which captures it.</summary>
    private void Victory()
    {
        buildingsController.DestroyAllEnemyBuildings();
        charactersController.KillAllEnemies();
        if (CastleEntrance is { } entrance)
            CharactersHelper.SetAt(charactersController.PlayerMain, entrance);
    }

    /// <summary>
    /// Whether the hero can walk to the castle. Gates and walls may block the path until they are destroyed.
    /// </summary>
    private bool CanReachCastle()
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists() || CastleEntrance is not { } entrance)
            return false;

        return CharactersHelper.HasPath(hero.Transform.Position, entrance.Position, CharactersHelper.GetPathMaskWalkable);
    }
}
