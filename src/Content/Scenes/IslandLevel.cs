using Content.Buildings;
using Content.Islands;
using Content.Lessons;
using Content.Levels;
using Content.Outposts;
using Content.Units;
using Game.Battle;
using Game.World;
using R3;

namespace Content.Scenes;

internal static class IslandLevel
{
    public static IEnumerable<Action> Prepare(Island island) =>
        [() => _ = island.Land, () => _ = HomeFurniture.Horizon];

    public static void Build(Scene scene, Island island, IslandsData table, ISceneController travel)
    {
        var level = island.Build(scene, RowOf(island, table, travel.CurrentLevelIndex));
        scene.DisposeBeforeObjects(Disposable.Create(island.ReleaseLand));
        level.Horizon();
        foreach (var (troop, front) in Troop.All.Zip(island.SquadPositions.Fronts))
            level.Put(new Squads(level.Assets).Landed(troop), front, island.SquadPositions.Turn);
        foreach (var part in level.Put(Ballista(level, island), island.Ballista).Children)
            Planting.LayZones(part, level.Land);
        StandardBearer.AddTo(scene, -2.9f, 2.9f);
        HeroLight.AddTo(scene);
        new IslandLessons(level, level.BattleZone(island.Muster)).Add();
        RestFlight.AddTo(scene, () => IslandFlights.Of(island));
        level.Finish(island.Landing);
    }

    /// <summary>The ballista's range extends from the first wall to behind the keep.</summary>
    private static SceneObject Ballista(IslandBuilder level, Island island)
    {
        const float BehindKeep = 26;
        var near = level.Aim.Transform.Position.Z - 3;
        return SiegeBallista.Build(level.Assets, new Vector3(0, 0, (near + BehindKeep) / 2),
            new Vector3(30, 0, BehindKeep - near), island.BallistaStand);
    }

    /// <summary>
    /// Returns the table row of an island. The same island can have several rows, whose numbers identify its chests, so the
    /// current one is preferred. There is no current one if a developer starts the island directly.
    /// </summary>
    private static IslandsScheme RowOf(Island island, IslandsData table, int current) =>
        table.GetSchemeByIndex(current) is { } row && row.IslandScene == island.Scene ? row
            : table.TableData.Find(other => other.IslandScene == island.Scene) ?? new IslandsScheme();
}
