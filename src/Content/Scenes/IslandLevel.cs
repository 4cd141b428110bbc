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

/// <summary>Builds the scene of an island of the raiders.</summary>
internal static class IslandLevel
{
    /// <summary>Returns the work to do before the scene is built.</summary>
    public static IEnumerable<Action> Prepare(Island island) =>
        [() => _ = island.Land, () => _ = HomeFurniture.Horizon];

    public static void Build(Scene scene, Island island, IslandsData table, ISceneController sceneController)
    {
        var level = island.Build(scene, RowOf(island, table, sceneController.CurrentLevelIndex));
        scene.DisposeBeforeObjects(Disposable.Create(island.ReleaseLand));
        level.AddHorizon();
        foreach (var (troop, front) in Troop.All.Zip(island.SquadPositions.Fronts))
            level.Put(new Squads(level.Assets).CreateLandedSquad(troop), front, island.SquadPositions.Turn);

        var ballista = level.Put(CreateBallista(level, island), island.Ballista);
        foreach (var part in ballista.Children)
            Planting.LayZones(part, level.Land);

        AddStandardBearer(level, island.SquadPositions, index: 4, aside: 2.9f);
        AddStandardBearer(level, island.SquadPositions, index: 5, aside: -2.9f);
        HeroLight.AddTo(scene);
        new IslandLessons(level, level.AddBattleZone(island.Muster)).Add();
        RestFlight.AddTo(scene, () => IslandFlights.Of(island));
        level.Finish(island.Landing);
    }

    /// <param name="index">Index of a position among the knights, of whom there are never more than four.</param>
    /// <param name="aside">Distance to the right of the hero after the victory, in world units.</param>
    private static void AddStandardBearer(LevelBuilder level, SquadPositions squads, int index, float aside)
    {
        var offset = Vector3.Transform(Squads.GetPosition(index), Rotations.Euler(0, squads.Turn, 0));
        level.Put(StandardBearer.Build(index, aside), squads.Knights + new Vector2(offset.X, offset.Z), squads.Turn);
    }

    /// <summary>Creates the ballista. Its range extends from just before its first aim to behind the keep.</summary>
    private static SceneObject CreateBallista(IslandBuilder level, Island island)
    {
        const float FarEdge = 26;
        var nearEdge = level.FirstBallistaTarget.Transform.Position.Z - 3;
        return SiegeBallista.Build(level.Assets, new Vector3(0, 0, (nearEdge + FarEdge) / 2),
            new Vector3(30, 0, FarEdge - nearEdge), island.BallistaStand);
    }

    /// <summary>
    /// Returns the table row of an island. The same island can have several rows, whose numbers identify its chests, so the
    /// current one is preferred. There is no current one if a developer starts the island directly.
    /// </summary>
    private static IslandsScheme RowOf(Island island, IslandsData table, int currentIndex)
    {
        if (table.GetSchemeByIndex(currentIndex) is { } currentRow && currentRow.IslandScene == island.Scene)
            return currentRow;

        return table.TableData.Find(row => row.IslandScene == island.Scene) ?? new IslandsScheme();
    }
}
