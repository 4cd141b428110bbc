/*
 * Puts a heavy load on the renderer by extending the home level. HomeView furnishes the level and
 * supplies the steps, while Build adds a ring of houses and a crowd whose Stroll components keep
 * them moving. The ground is added here, after the rest, because HomeView.Furnish leaves it out.
 */
using Content.Levels;
using Content.Units;

namespace Showcase.Levels;

/// <summary>A benchmark for drawing: the home level with more buildings and characters than the game ever shows.</summary>
public sealed class BusyHolm : Exhibit
{
    private const int PersonCount = 60;
    private const int HouseCount = 12;

    /// <summary>Positions of the bystanders outside the path of those who walk around the castle.</summary>
    private static readonly (float X, float Z, float Turn, float Speed)[] Bystanders =
    [
        (0.1f, -5.9f, 178, 0), (1.9f, -5.6f, 215, 0), (-1.7f, -5.7f, 140, 0), (-3.9f, -5.2f, 160, 0),
        (2.8f, -4.9f, 180, 0), (-2.8f, -4.9f, 180, 0), (4.1f, -5.2f, 230, 0), (-12.6f, -2.8f, 350, 0),
    ];

    /// <summary>
    /// The same instance must serve Build and Steps, since the steps move the camera and change the
    /// buildings that Furnish stored in it.
    /// </summary>
    private readonly HomeView _home = new();

    public override string Group => "Levels";

    public override float PictureAfter => 3;

    public override void Build(Scene scene)
    {
        // HomeView places eight characters by index, so the list needs at least eight entries.
        _home.Furnish(scene, Bystanders);
        for (var i = 0; i < HouseCount; i++)
        {
            // The half step puts the first house at 15 degrees and the others 30 degrees apart.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / HouseCount);
            scene.Add(new SceneObject("House")
            {
                Transform = { LocalPosition = OnGround(sin * 21, cos * 21), LocalEulerAngles = new Vector3(0, 180, 0) },
                Components = { new MeshRenderer(Content.Models.Houses.House[i % 3 + 1]) },
            });
        }

        Figure[] figures = [Figures.Militia, Figures.Archer, Figures.Guard, Figures.Buyer, Figures.Porter,
            Figures.Woodcutter];
        for (var i = 0; i < PersonCount; i++)
        {
            var person = figures[i % figures.Length].Build();
            // Radii repeat as 9, 10.3, 11.6, 12.9 and 14.2, which gives five rings of twelve
            // people. Steps of 2.4 radians, about 137.5 degrees, spread them around the rings.
            person.Add(new Stroll { Angle = i * 2.4f, Radius = 9 + i % 5 * 1.3f });
            scene.Add(person).Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, 0.5f);
        }

        scene.Add(HomeIsland.Landscape.Build());
    }

    public override IEnumerable<ExhibitStep> Steps() => _home.Steps();

    private static Vector3 OnGround(float x, float z) => HomeIsland.Landscape.OnGround(new Vector2(x, z));

    /// <summary>Walks around the castle.</summary>
    private sealed class Stroll : SceneComponent
    {
        public float Angle { get; set; }

        public required float Radius { get; init; }

        protected override void OnUpdate()
        {
            // Dividing by the radius gives each ring the same walking speed of 2 units per second.
            // A round takes about 28 seconds at radius 9 and 45 at 14.2.
            Angle += Clock.Delta * 2 / Radius;
            var (sin, cos) = MathF.SinCos(Angle);
            Transform.LocalPosition = OnGround(sin * Radius, 2 + cos * Radius);
            // Angle points outwards from the centre, so 90 degrees more faces along the circle in
            // the direction of movement.
            Transform.LocalEulerAngles = new Vector3(0, Angle * 180 / MathF.PI + 90, 0);
        }
    }
}
