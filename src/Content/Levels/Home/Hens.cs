using Content.Models;

namespace Content.Levels;

/// <summary>
/// Hens that peck in small flocks. They run away from the hero and return when he has gone. They also walk on where they
/// would cover his hat or boots on the screen.
/// </summary>
internal static class Hens
{
    /// <summary>Centres of the flocks.</summary>
    private static readonly Vector2[] Flocks =
    [
        new(-8.2f, 6.8f), new(-20.8f, 3), new(-4.8f, -12.6f), new(14.8f, 16), new(8.9f, -5.7f), new(-23.4f, 1.8f),
        new(5.6f, 22.2f), new(2.6f, -27.6f), new(20.4f, -6.4f), new(-14.6f, -15.6f), new(-7.4f, -6.4f), new(21.6f, 11.4f),
    ];

    /// <summary>Positions of hens with chicks, on wide paths without plants.</summary>
    private static readonly Vector2[] Broods = [new(21.4f, -2.4f), new(-18.6f, -8.8f), new(-6.6f, 21.2f), new(14.4f, -27.4f)];

    /// <summary>Number of hens in all flocks. The first flocks have three, the others two.</summary>
    private static readonly int HenCount = 2 * Flocks.Length + 4;

    /// <summary>Number of chicks of each hen that has any.</summary>
    private const int ChickCount = 4;

    /// <summary>Distance from which hens come when somebody throws grain, in world units.</summary>
    private const float CallDistance = 5;

    /// <summary>Minimum number of hens within that distance. If there are fewer, none comes.</summary>
    private const int MinHensToFeed = 2;

    /// <summary>Calls nearby hens to a person who throws grain.</summary>
    /// <returns>Whether any hens come. They stay until the person moves.</returns>
    public static bool Call(Stage stage, Vector3 position)
    {
        var nearHens = stage.FindAll<Hen>().FindAll(hen => Vector3.Distance(hen.Transform.Position, position) < CallDistance);
        if (nearHens.Count < MinHensToFeed)
            return false;

        for (var i = 0; i < nearHens.Count; i++)
            nearHens[i].ComeTo(new Vector2(position.X, position.Z), (i + 0.5f) / nearHens.Count);
        return true;
    }

    /// <returns>All hens and chicks.</returns>
    public static List<SceneObject> AddTo(Scene scene, Landscape land)
    {
        var allHens = new List<Hen>();
        var objects = new List<SceneObject>();
        for (var i = 0; i < HenCount; i++)
        {
            var mesh = i % 3 == 1 ? Homestead.BrownChicken : Homestead.Chicken;
            Add(mesh, Flocks[i % Flocks.Length], distance: 0.75f, number: i);
        }

        foreach (var brood in Broods)
        {
            Add(Homestead.BrownChicken, brood, distance: 0, number: 0);
            for (var i = 1; i <= ChickCount; i++)
                Add(Homestead.Chick, brood, distance: 0.5f + 0.1f * i, number: i);
        }

        return objects;

        // The number determines the direction from the centre of the flock, and the rhythm of the movements.
        void Add(Mesh mesh, Vector2 middle, float distance, int number)
        {
            var (sin, cos) = MathF.SinCos(number * 2.4f);
            var home = middle + new Vector2(sin, cos) * distance;
            var hen = new Hen(land, home, number * 0.7f, allHens);
            allHens.Add(hen);
            objects.Add(scene.Add(new SceneObject("Hen")
            {
                Transform =
                {
                    LocalPosition = land.OnGround(home),
                    LocalEulerAngles = new Vector3(0, number * 77, 0),
                    LocalScale = new Vector3(1.15f),
                },
                Components =
                {
                    new MeshRenderer(mesh) { IsDynamic = true, CastsShadow = false },
                    hen,
                },
            }));
        }
    }
}
