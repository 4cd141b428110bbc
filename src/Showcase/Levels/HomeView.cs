/*
 * Sets up the home level for viewing and also serves as the base of BusyHolm. Build runs Furnish
 * with its own bystanders and adds the ground; BusyHolm calls Furnish directly, with other
 * bystanders, and adds the ground itself. Furnish stores the building renderers, their level and
 * the camera in fields, and the steps work on those, so they need a furnished scene. Grow changes
 * the meshes, while LookAtHero and LookAt place the camera.
 */
using Content.Buildings;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Units;
using Game.Units;

namespace Showcase.Levels;

/// <summary>The home level with all buildings and some characters, as seen by the game's camera.</summary>
public sealed class HomeView : Exhibit
{
    private const int FirstLevel = 3;

    /// <summary>
    /// Entries belong to the figures in AddPeople by position in the list. A speed of 0 is for
    /// those who stand, and 0.5 goes to the animator of the others; nothing here moves them.
    /// </summary>
    private static readonly (float X, float Z, float Turn, float Speed)[] Bystanders =
    [
        (0.2f, -9.6f, 172, 0), (3.6f, -6.2f, 215, 0.5f), (-3.9f, -8.8f, 60, 0.5f), (-5.6f, -5.8f, 150, 0.5f),
        (2.7f, -4.9f, 180, 0), (-2.7f, -4.9f, 180, 0), (5.4f, -8.4f, 300, 0.5f), (-12.6f, -2.8f, 350, 0),
    ];

    /// <summary>
    /// Holds what Grow needs: the renderer to change and the model that supplies its mesh for each
    /// level.
    /// </summary>
    private readonly List<(MeshRenderer Renderer, StagedModel Model)> _buildings = [];

    private SceneObject _camera = null!;
    private int _level;

    public override string Group => "Levels";

    public override float PictureAfter => 3;

    /// <summary>The ground comes last, so that the parts that objects hide needn't be drawn.</summary>
    public override void Build(Scene scene)
    {
        Furnish(scene, Bystanders);
        scene.Add(HomeIsland.Landscape.Build());
    }

    /// <summary>Builds everything but the ground.</summary>
    /// <param name="bystanders">Position (X and Z), rotation and speed of each character.</param>
    internal void Furnish(Scene scene, IReadOnlyList<(float X, float Z, float Turn, float Speed)> bystanders)
    {
        // Starts afresh for each scene, so that Grow doesn't touch buildings from an earlier call.
        _buildings.Clear();
        _level = FirstLevel;
        foreach (var (id, position) in HomeIsland.Plots)
        {
            var model = HomeLooks.All[id];
            // Plots are turned by 180 degrees, which makes the buildings face the camera's side,
            // towards negative Z.
            var renderer = Put(scene, model[_level], position, 180);
            _buildings.Add((renderer, model));
            renderer.Object.Add(Hearth.Of(renderer.Mesh));
        }

        AddTreesAndRocks(scene);
        HomeDecorations.AddTo(scene);
        AddPeople(scene, bystanders);
        // The field of view is set once here. The camera steps change just position and rotation,
        // so they share it.
        _camera = scene.Add(new SceneObject("Camera")
        {
            Components = { new VirtualCamera { FieldOfView = FollowCameraSettings.AtHome.FieldOfView } },
        });
        LookAtHero();
    }

    /// <summary>
    /// The lambdas read the camera field when they run, not when the list is made.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Grow", Grow, 0.2f),
        new("Castle", () => LookAt(0, 2, 30), 0.2f),
        new("Fields", () => LookAt(-20, 5, 26), 0.2f),
        new("Harbour", () => LookAt(0, -36, 30), 0.2f),
        new("From above", () => LookAt(0, 0, 120), 0.2f),
        new("Out to sea", () => LookAt(0, 24, 60, 14), 0.2f),
        new("Yard", LookAtHero, 0.2f),
    ];

    private static void AddTreesAndRocks(Scene scene)
    {
        var land = HomeIsland.Landscape;
        var models = new[]
        {
            (MapLegend.Oak, Trees.Oak), (MapLegend.Pine, Trees.Pine), (MapLegend.Blossom, Trees.Blossom),
            (MapLegend.Rock, Nature.Rock),
        };
        foreach (var (letter, model) in models)
        {
            // Vary turns each map position into a position, turn, size and tint that depend on the
            // letter too.
            var plants = land.Map.Places(letter).Select(position => Planting.Vary(position, letter));
            foreach (var (position, turn, size, tint) in plants)
            {
                // The test uses the position that Vary returned, not the one from the map.
                if (!HomeYards.HasSpaceForTree(position))
                    continue;

                var tree = Put(scene, model[0], position, turn, size);
                tree.Tint = tint;
                tree.Material = letter == MapLegend.Rock ? Material.Plain : Surfaces.Leafy;
            }
        }

        // Trees and rocks for the woodcutter and the quarrier.
        foreach (var position in (ReadOnlySpan<Vector2>)[new(-14.2f, -8.2f), new(-14.6f, -11.2f), new(-16.2f, -9.2f)])
            Put(scene, Trees.Oak[0], position, turn: position.X * 40).Material = Surfaces.Leafy;
        // These rocks and the trees above have fixed positions and skip the test for space. The
        // turn comes from the coordinate: 16.6 gives 664 degrees, which equals 304.
        foreach (var position in (ReadOnlySpan<Vector2>)[new(0.8f, 19.3f), new(0.4f, 16.6f)])
            Put(scene, Nature.Rock[0], position, turn: position.Y * 40);
    }

    private static void AddPeople(Scene scene, IReadOnlyList<(float X, float Z, float Turn, float Speed)> bystanders)
    {
        Figure[] people =
        [
            Figures.Warden, Figures.Buyer, Figures.Woodcutter, Figures.Porter, Figures.Militia, Figures.Archer,
            Figures.Buyer, Figures.MarketBuyer,
        ];
        // The figures set the number of rounds, so callers must pass at least eight bystanders,
        // including BusyHolm with its own list.
        for (var i = 0; i < people.Length; i++)
        {
            var body = people[i].Build();
            body.Transform.LocalPosition = HomeIsland.Landscape.OnGround(new Vector2(bystanders[i].X, bystanders[i].Z));
            body.Transform.LocalEulerAngles = new Vector3(0, bystanders[i].Turn, 0);
            if (people[i] == Figures.Warden)
                body.Tag = CharactersHelper.MainPlayerTag;
            // Get must find an animator on each figure; the speed is set on it once the body is in
            // the scene.
            scene.Add(body).Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, bystanders[i].Speed);
        }
    }

    /// <summary>
    /// Names the object after its mesh and stands it on the landscape. AddTreesAndRocks uses the
    /// returned renderer for tint and material, and Furnish keeps it for Grow.
    /// </summary>
    private static MeshRenderer Put(Scene scene, Mesh mesh, Vector2 position, float turn, float size = 1)
    {
        var renderer = new MeshRenderer(mesh);
        scene.Add(new SceneObject(mesh.Name)
        {
            Transform =
            {
                LocalPosition = HomeIsland.Landscape.OnGround(position),
                LocalEulerAngles = new Vector3(0, turn, 0),
                LocalScale = new Vector3(size),
            },
            Components = { renderer },
        });
        return renderer;
    }

    private void Grow()
    {
        // The remainder wraps the last level to 0 before 1 is added, so level 0 is never chosen
        // and the level after Last is 1.
        _level = _level % Castle.Keep.Last + 1;
        foreach (var (renderer, model) in _buildings)
            renderer.Mesh = model[_level];
    }

    /// <summary>Shows what the player sees when the hero stands in front of the castle.</summary>
    private void LookAtHero()
    {
        var cameraSettings = FollowCameraSettings.AtHome;
        _camera.Transform.LocalRotation = cameraSettings.Look;
        _camera.Transform.LocalPosition = HomeIsland.Landscape.OnGround(new Vector2(0, -12))
            + cameraSettings.Offset(cameraSettings.DefaultDistance);
    }

    private void LookAt(float x, float z, float distance, float pitch = 50)
    {
        // Forward in the next statement depends on this rotation, so the order matters. For "Out
        // to sea", a pitch of 14 and a distance of 60 put the camera about 14.5 above the target
        // and 58 behind it.
        _camera.Transform.LocalRotation = Rotations.Euler(pitch, 0, 0);
        _camera.Transform.LocalPosition = HomeIsland.Landscape.OnGround(new Vector2(x, z))
            - _camera.Transform.Forward * distance;
    }
}
