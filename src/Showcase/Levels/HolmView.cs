/*
 * Builds the home level as a still scene with steps that change the buildings or move the camera.
 * Build calls Furnish, which places buildings, plants, decorations, people and the camera, and
 * then adds the ground. Furnish also fills the fields that the steps use later: Grow swaps meshes
 * through the stored renderers, and Play and Look move the stored camera. Steps must therefore run
 * after Build.
 */
using Content.Buildings;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Units;
using Game.Units;

namespace Showcase.Levels;

/// <summary>The home level with all buildings and some characters, as seen by the game's camera.</summary>
public sealed class HolmView : Exhibit
{
    private const int FirstLevel = 3;

    /// <summary>
    /// Pairs each renderer with the model it came from, so that Grow can exchange meshes without
    /// building the scene again.
    /// </summary>
    private readonly List<(MeshRenderer Shown, StagedModel Model)> _built = [];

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
        // The list outlives a scene. Without clearing it, a second build would leave Grow changing
        // renderers of the earlier one.
        _built.Clear();
        _level = FirstLevel;
        foreach (var (id, place) in HomeIsland.Plots)
        {
            var model = HomeLooks.All[id];
            var shown = Put(scene, model[_level], place, 180);
            _built.Add((shown, model));
            // Hearth.Of gets the mesh that Put has just assigned, which is the one for FirstLevel.
            shown.Object.Add(Hearth.Of(shown.Mesh));
        }

        Plant(scene);
        HomeDecorations.AddTo(scene);
        AddPeople(scene, bystanders);
        _camera = scene.Add(new SceneObject("Camera")
        {
            Components = { new VirtualCamera { FieldOfView = FollowCameraSettings.AtHome.FieldOfView } },
        });
        // Needs the camera, so it comes after the assignment above.
        Play();
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Grow", Grow, 0.2f),
        new("Castle", () => Look(0, 2, 30), 0.2f),
        new("Fields", () => Look(-20, 5, 26), 0.2f),
        new("Harbour", () => Look(0, -36, 30), 0.2f),
        new("From above", () => Look(0, 0, 120), 0.2f),
        new("Out to sea", () => Look(0, 24, 60, 14), 0.2f),
        new("Yard", Play, 0.2f),
    ];

    /// <summary>
    /// The order matches the people in AddPeople: the first entry is the warden's, and the last is
    /// for the market buyer.
    /// </summary>
    private static readonly (float X, float Z, float Turn, float Speed)[] Bystanders =
    [
        (0.2f, -9.6f, 172, 0), (3.6f, -6.2f, 215, 0.5f), (-3.9f, -8.8f, 60, 0.5f), (-5.6f, -5.8f, 150, 0.5f),
        (2.7f, -4.9f, 180, 0), (-2.7f, -4.9f, 180, 0), (5.4f, -8.4f, 300, 0.5f), (-12.6f, -2.8f, 350, 0),
    ];

    private static void Plant(Scene scene)
    {
        var land = HomeIsland.Landscape;
        foreach (var (letter, model) in new[]
        {
            (MapLegend.Oak, Trees.Oak), (MapLegend.Pine, Trees.Pine), (MapLegend.Blossom, Trees.Blossom),
            (MapLegend.Rock, Nature.Rock),
        })
        {
            foreach (var (place, turn, size, tint) in land.Map.Places(letter)
                .Select(place => Planting.Vary(place, letter)))
            {
                // Skips places on the map without room for a tree. Rocks go through the same test,
                // but the fixed places further below don't.
                if (!HomeYards.HasRoomForTree(place))
                    continue;

                var tree = Put(scene, model[0], place, turn, size);
                tree.Tint = tint;
                // The map letter decides the material: rocks are plain, and the three kinds of
                // tree get the leafy surface.
                tree.Material = letter == MapLegend.Rock ? Material.Plain : Surfaces.Leafy;
            }
        }

        // Trees and rocks for the woodcutter and the quarrier.
        foreach (var place in (ReadOnlySpan<Vector2>)[new(-14.2f, -8.2f), new(-14.6f, -11.2f), new(-16.2f, -9.2f)])
            Put(scene, Trees.Oak[0], place, place.X * 40).Material = Surfaces.Leafy;
        // Multiplying a coordinate by 40 gives each object a different but repeatable turn. For
        // 19.3 that is 772 degrees, the same as 52.
        foreach (var place in (ReadOnlySpan<Vector2>)[new(0.8f, 19.3f), new(0.4f, 16.6f)])
            Put(scene, Nature.Rock[0], place, place.Y * 40);
    }

    private static void AddPeople(Scene scene, IReadOnlyList<(float X, float Z, float Turn, float Speed)> places)
    {
        Figure[] people =
        [
            Figures.Warden, Figures.Buyer, Figures.Woodcutter, Figures.Porter, Figures.Militia, Figures.Archer,
            Figures.Buyer, Figures.MarketBuyer,
        ];
        // Both lists are read with the same index. Extra places are ignored, but a list with fewer
        // than eight fails here.
        for (var i = 0; i < people.Length; i++)
        {
            var body = people[i].Build();
            body.Transform.LocalPosition = HomeIsland.Landscape.OnGround(new Vector2(places[i].X, places[i].Z));
            body.Transform.LocalEulerAngles = new Vector3(0, places[i].Turn, 0);
            // Marks the warden as the main player; the other figures keep the tag they were built
            // with.
            if (people[i] == Figures.Warden)
                body.Tag = CharactersHelper.MainPlayerTag;
            scene.Add(body).Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, places[i].Speed);
        }
    }

    /// <summary>
    /// Takes the height from the landscape, so callers give just a ground position. The renderer is
    /// returned so that they can still set its tint, material or mesh.
    /// </summary>
    private static MeshRenderer Put(Scene scene, Mesh mesh, Vector2 place, float turn, float size = 1)
    {
        var renderer = new MeshRenderer(mesh);
        scene.Add(new SceneObject(mesh.Name)
        {
            Transform =
            {
                LocalPosition = HomeIsland.Landscape.OnGround(place),
                LocalEulerAngles = new Vector3(0, turn, 0),
                LocalScale = new Vector3(size),
            },
            Components = { renderer },
        });
        return renderer;
    }

    private void Grow()
    {
        // Runs through the levels 1 to Last and starts again at 1. If Last were 5, the steps from
        // FirstLevel would show 4, 5, 1, 2.
        _level = _level % Castle.Keep.Last + 1;
        foreach (var (shown, model) in _built)
            shown.Mesh = model[_level];
    }

    /// <summary>Shows what the player sees when the hero stands in front of the castle.</summary>
    private void Play()
    {
        var lens = FollowCameraSettings.AtHome;
        _camera.Transform.LocalRotation = lens.Look;
        _camera.Transform.LocalPosition = HomeIsland.Landscape.OnGround(new Vector2(0, -12)) + lens.Offset(lens.DefaultDistance);
    }

    private void Look(float x, float z, float distance, float pitch = 50)
    {
        // The rotation must be set first, because the next statement reads Forward from it. With
        // the default pitch and a distance of 30, the camera ends up about 23 above the target and
        // 19 behind it.
        _camera.Transform.LocalRotation = Rotations.Euler(pitch, 0, 0);
        _camera.Transform.LocalPosition = HomeIsland.Landscape.OnGround(new Vector2(x,
            z)) - _camera.Transform.Forward * distance;
    }
}
