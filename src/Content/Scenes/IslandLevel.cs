using Content.Buildings;
using Content.Islands;
using Content.Lessons;
using Content.Levels;
using Content.Outposts;
using Content.Units;
using Game.App;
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
        AddStandardBearer(level, island.SquadPositions, place: 4, aside: 2.9f);
        AddStandardBearer(level, island.SquadPositions, place: 5, aside: -2.9f);
        HeroLight.AddTo(scene);
        new IslandLessons(level, level.BattleZone(island.Muster)).Add();
        RestFlight.AddTo(scene, () => IslandFlights.Of(island));
        level.Finish(island.Landing);
    }

    /// <param name="place">Index of a place among the knights, of whom there are never more than four.</param>
    /// <param name="aside">Distance to the right of the hero after the victory, in world units.</param>
    private static void AddStandardBearer(LevelBuilder level, SquadPositions squads, int place, float aside)
    {
        var offset = Vector3.Transform(Squads.GetPlace(place), Rotations.Euler(0, squads.Turn, 0));
        level.Put(StandardBearer.Build(place, aside), squads.Knights + new Vector2(offset.X, offset.Z), squads.Turn);
    }

    /// <summary>The ballista's range extends from just before its first aim to behind the keep.</summary>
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
        table.GetSchemeByIndex(current) is { } row && row.IslandScene == island.Scene
            ? row
            : table.TableData.Find(other => other.IslandScene == island.Scene) ?? new IslandsScheme();
}
