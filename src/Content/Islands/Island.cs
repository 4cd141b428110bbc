using System.Globalization;
using Content.Levels;
using Game.Units;
using Game.World;

namespace Content.Islands;

/// <summary>
/// An island of the raiders, with its ground, its weather and everything on it. To add an island, add a class like those in
/// this folder and a row in the table of islands.
/// </summary>
/// <param name="scene">Name of its scene in that table.</param>
public abstract class Island(string scene)
{
    private static readonly Lazy<IReadOnlyList<Island>> AllIslands = new(static () =>
    [
        .. typeof(Island).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Island)))
            .Select(static type => (Island)Activator.CreateInstance(type)!)
            .SelectMany(static island => island.Visits)
            .OrderBy(static island => island.Scene),
    ]);

    private Landscape? _land;

    public string Scene { get; private set; } = scene;

    /// <summary>Number in the name of its scene, from 1. Second visits have numbers from 21.</summary>
    public int Number => int.Parse(Scene[^2..], CultureInfo.InvariantCulture);

    /// <summary>How the island has changed on the second visit. Null on the first.</summary>
    public Season? Season { get; private set; }

    /// <summary>Name of its icon on the map.</summary>
    public string Picture => Season is null ? GetType().Name : $"{GetType().Name}Again";

    /// <summary>The ground of the island. It is generated when it is first used.</summary>
    public Landscape Land => _land ??= CreateLandscape();

    /// <summary>Weather on the first visit.</summary>
    public abstract Weather Weather { get; }

    /// <summary>Weather on the current visit.</summary>
    public Weather CurrentWeather => Season?.Weather ?? Weather;

    /// <summary>Season of the second visit, or null if there is none.</summary>
    protected virtual Season? SecondSeason => null;

    /// <summary>Colours of its own ground on the map. If null, it uses the shared ground "Meadow" or "Marsh".</summary>
    public virtual (Color Grass, Color Sand)? MapGround => Season?.Land;

    /// <summary>Position at which the hero leaves his ship.</summary>
    public abstract Vector2 Landing { get; }

    /// <summary>Position at which the hero starts the battle.</summary>
    public virtual Vector2 Muster => Landing + new Vector2(0, 8.5f);

    /// <summary>Position that the camera shows first, so that the island, the hero and his units are visible.</summary>
    public Vector2 FirstLook => Landing + new Vector2(0, 2);

    public virtual SquadPositions SquadPositions => SquadPositions.Beside(Muster - new Vector2(0, 2.4f));

    /// <summary>Position of the ballista, if the player has built one at home.</summary>
    public virtual Vector2 Ballista => Muster + new Vector2(5, 0.6f);

    /// <summary>Position from which the hero fires the ballista, relative to it.</summary>
    public virtual Vector2 BallistaStand => new(0, -3);

    /// <summary>Positions that must be out of range of the raiders.</summary>
    internal IEnumerable<Vector2> SafePositions => [Muster, Ballista + BallistaStand];

    /// <summary>Areas around the ballista and the ground signs that must stay free of plants: x, z and radius.</summary>
    protected IEnumerable<Vector3> SignAreas =>
        new[] { Muster, Ballista, Ballista + BallistaStand }.Select(static sign => new Vector3(sign, 1.7f));

    /// <summary>Returns level ground for a gateway, so that the gate and its ruins lie flat.</summary>
    protected static Yard LevelGround(Vector2 gate) => new(gate, new Area(gate, new Vector2(1.9f, 1.5f)));

    /// <summary>Tint of objects that can be harvested, to match the island.</summary>
    public virtual Color GoodsTint => Color.White;

    /// <summary>Position in front of the gate of the keep.</summary>
    public abstract Vector2 Gate { get; }

    /// <summary>Model of the keep.</summary>
    public abstract Mesh KeepModel { get; }

    /// <summary>Models that represent the island on the map, and when the hero sees it from his ship.</summary>
    public virtual IReadOnlyList<Mesh> DistantModels => [KeepModel];

    /// <summary>The <see cref="DistantModels"/> in the colours of the current season.</summary>
    public IReadOnlyList<Mesh> FromAfar => Season is { } season ? [.. DistantModels.Select(season.Dress)] : DistantModels;

    /// <summary>One position on each branch, if the path forks. Tests check that all of them can be reached.</summary>
    public virtual IReadOnlyList<Vector2> Branches => [];

    /// <summary>All islands in the order in which they are played.</summary>
    public static IReadOnlyList<Island> All() => AllIslands.Value;

    /// <summary>Builds the complete island in a scene.</summary>
    /// <param name="row">Row of the table, with the strength of the raiders.</param>
    public IslandBuilder Build(Scene scene, IslandsScheme row)
    {
        var level = new IslandBuilder(scene, this, row);
        CurrentWeather.ApplyTo(scene);
        Furnish(level);
        level.AimAtRaiders();
        Season?.AddAirEffects(level);
        level.CreateGulls();

        // No grass grows below these objects. Units don't count, since they walk away.
        var objectsOnGround = scene.Roots.Concat(BuildRuins(scene))
            .SelectMany(static sceneObject => sceneObject.GetAllInChildren<MeshRenderer>())
            .Where(static renderer => renderer.Object.GetInParents<CharacterView>() is null);
        var ground = Land.Build(objectsOnGround);
        CurrentWeather.ApplyToWater(ground.Get<WaterSurface>()!);
        scene.Add(ground);
        return level;
    }

    /// <summary>Releases the ground. The grounds of all islands together would need a lot of memory.</summary>
    internal void ReleaseLand() => _land = null;

    /// <summary>The island as it is on each visit.</summary>
    private IEnumerable<Island> Visits => SecondSeason is null ? [this] : [this, ForSecondVisit()];

    /// <summary>Returns the island for the second visit. The number of its scene is 20 higher.</summary>
    private Island ForSecondVisit()
    {
        var secondVisit = (Island)MemberwiseClone();
        secondVisit.Scene = $"island_{Number + 20}";
        secondVisit.Season = SecondSeason;
        return secondVisit;
    }

    /// <summary>Returns the ruins that buildings leave behind, so that no grass grows there.</summary>
    private static IEnumerable<SceneObject> BuildRuins(Scene scene)
    {
        foreach (var building in scene.Roots)
        {
            if (building.Get<OcBuildingTarget>()?.NonDestroyedTemplate?.Build() is not { } ruin)
                continue;

            ruin.Transform.LocalPosition = building.Transform.LocalPosition;
            yield return ruin;
        }
    }

    protected abstract Landscape CreateLandscape();

    /// <summary>Creates the ground in the colours of the current season.</summary>
    /// <param name="map">One letter for each cell, with the north at the top. <see cref="MapLegend"/> explains them.</param>
    protected Landscape CreateGround(string map, LandscapeStyle style, params Hill[] hills) =>
        new(TextMap.Parse(map, MapLegend.GroundByLetter), Season?.Dress(style) ?? style, hills);

    protected abstract void Furnish(IslandBuilder level);
}
