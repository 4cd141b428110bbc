using System.Globalization;
using Content.Levels;
using Game.Battle;
using Game.Units;

namespace Content.Islands;

/// <summary>
/// An island of the raiders: its ground and its light, what stands on it, and who holds it. A class beside this one is
/// all that a new island needs, apart from its row in the table of islands.
/// </summary>
/// <param name="scene">Its name in that table.</param>
public abstract class Island(string scene)
{
    private static readonly Lazy<IReadOnlyList<Island>> Known = new(static () =>
    [
        .. typeof(Island).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Island)))
            .Select(static type => (Island)Activator.CreateInstance(type)!)
            .SelectMany(static island => island.Later is null ? [island] : new[] { island, island.Again() })
            .OrderBy(static island => island.Scene),
    ]);

    private Landscape? _land;

    public string Scene { get; private set; } = scene;

    /// <summary>From 1 on, in the order of their scenes.</summary>
    public int Number => int.Parse(Scene[^2..], CultureInfo.InvariantCulture);

    /// <summary>What the hero finds when he sails there for the second time. None on his first visit.</summary>
    public Season? Season { get; private set; }

    /// <summary>The name of its picture on the map.</summary>
    public string Picture => Season is null ? GetType().Name : $"{GetType().Name}Again";

    /// <summary>Made when somebody sets out for it.</summary>
    public Landscape Land => _land ??= Shape();

    /// <summary>On the first visit.</summary>
    public abstract Weather Weather { get; }

    /// <summary>Of the day on which the hero is there.</summary>
    public Weather Sky => Season?.Weather ?? Weather;

    /// <summary>What has become of it until the hero sails there again, if he does.</summary>
    protected virtual Season? Later => null;

    /// <summary>Its colours on the map, if they aren't those of the sea around it.</summary>
    public virtual (Color Grass, Color Sand)? MapGround => Season?.Land;

    /// <summary>Where the hero steps off his ship.</summary>
    public abstract Vector2 Landing { get; }

    /// <summary>Here he calls to arms.</summary>
    public virtual Vector2 Muster => Landing + new Vector2(0, 8.5f);

    /// <summary>What the player sees as he lands: the island, with the hero and his men before it.</summary>
    public Vector2 FirstLook => Landing + new Vector2(0, 2);

    public virtual Ranks Ranks => Ranks.Beside(Muster - new Vector2(0, 2.4f));

    /// <summary>The place of the ballista, for whoever has built one at home.</summary>
    public virtual Vector2 Ballista => Muster + new Vector2(5, 0.6f);

    /// <summary>From the ballista to where the hero fires it.</summary>
    public virtual Vector2 BallistaStand => new(0, -3);

    /// <summary>Where nobody is shot at.</summary>
    internal IEnumerable<Vector2> Quiet => [Muster, Ballista + BallistaStand];

    /// <summary>Nothing grows through the ballista, and the signs that call to arms and to it: x, z and radius.</summary>
    protected IEnumerable<Vector3> Signs =>
        new[] { Muster, Ballista, Ballista + BallistaStand }.Select(static sign => new Vector3(sign, 1.7f));

    /// <summary>Even ground in a gate: its boards lie flat, and so does what falls onto them.</summary>
    protected static Yard Threshold(Vector2 gate) => new(gate, new Area(gate, new Vector2(1.9f, 1.5f)));

    /// <summary>Light and leaves of the island on what can be harvested there.</summary>
    public virtual Color GoodsTint => Color.White;

    /// <summary>Before the gate of the keep.</summary>
    public abstract Vector2 Gate { get; }

    /// <summary>The keep.</summary>
    public abstract Mesh Stronghold { get; }

    /// <summary>What is seen of it from afar.</summary>
    public virtual IReadOnlyList<Mesh> Silhouette => [Stronghold];

    /// <summary>The same on the day on which the hero is there.</summary>
    public IReadOnlyList<Mesh> FromAfar => Season is { } season ? [.. Silhouette.Select(season.Dress)] : Silhouette;

    /// <summary>Where the way forks, a place on each arm.</summary>
    public virtual IReadOnlyList<Vector2> Arms => [];

    /// <summary>In the order in which they are taken.</summary>
    public static IReadOnlyList<Island> All() => Known.Value;

    /// <summary>Light, ground and all that stands on it, ready to be looked at.</summary>
    /// <param name="row">How strong the raiders are.</param>
    public IslandBuilder Build(Scene scene, IslandsScheme row)
    {
        var level = new IslandBuilder(scene, this, row);
        Sky.ShineOn(scene);
        Furnish(level);
        Season?.Air(level);
        level.LetGullsFly();
        var ground = Land.Build(scene.Roots.Concat(Wrecks(scene))
            .SelectMany(static thing => thing.GetAllInChildren<MeshRenderer>())
            .Where(static look => look.Object.GetInParents<CharacterView>() is null));
        Sky.Colour(ground.Get<WaterSurface>()!);
        scene.Add(ground);
        return level;
    }

    /// <summary>Nobody is there any more: the ground of all islands together would take much memory.</summary>
    internal void Leave() => _land = null;

    /// <summary>Twenty islands further on.</summary>
    private Island Again()
    {
        var again = (Island)MemberwiseClone();
        again.Scene = $"island_{Number + 20}";
        again.Season = Later;
        return again;
    }

    /// <summary>What will lie there when the buildings have fallen. Grass can't wait until then to make room.</summary>
    private static IEnumerable<SceneObject> Wrecks(Scene scene)
    {
        foreach (var building in scene.Roots)
        {
            if (building.Get<OcBuildingTarget>()?.NonDestroyedTemplate?.Build() is not { } ruin)
                continue;
            ruin.Transform.LocalPosition = building.Transform.LocalPosition;
            yield return ruin;
        }
    }

    protected abstract Landscape Shape();

    /// <summary>Its ground, as the season has left it.</summary>
    protected Landscape Lay(string map, LandscapeStyle style, params Hill[] hills) =>
        new(TextMap.Parse(map, MapLegend.Signs), Season?.Dress(style) ?? style, hills);

    protected abstract void Furnish(IslandBuilder level);
}
