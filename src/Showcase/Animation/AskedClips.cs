/*
 * Stands figures, a house, an oak and a sheep in one scene and turns three lists of clip names
 * into steps. Build sorts the models into three lists, one per set of clips, and each step plays a
 * single clip on a whole list. The steps look into the lists only when they run, so they act on
 * whatever the last Build put there.
 */
using Content.Clips;
using Content.Models;
using Content.Units;
using Game.Effects;
using static Game.Units.UnitAnimations;

namespace Showcase.Animation;

/// <summary>
/// Plays every clip that the game logic uses on all characters, a building, a tree and a sheep. Missing ones are logged.
/// </summary>
public sealed class AskedClips : Exhibit
{
    private static readonly string[] ClipsOfPeople =
        [Damage, Show, Victory, Hire, BuffGet, Buy, UnitHighlightOn, UnitHighlightOff, Death];

    private static readonly string[] ClipsOfBuildings =
        ["build", "upgrade", "damage", "victory", "unitHighlightOn", "unitHighlightOff", "destroyed"];

    private static readonly string[] ClipsOfHarvestables = ["focus", "objectHit", "hide", "objectRespawn"];

    private readonly List<SceneObject> _people = [];
    private readonly List<SceneObject> _buildings = [];
    private readonly List<SceneObject> _harvestables = [];

    public override string Group => "Animation";

    public override void Build(Scene scene)
    {
        // Build may run again on the same instance. Without clearing, steps would also play on
        // models of the earlier scene, and the grid would start behind them, as the count of
        // people sets the next place.
        _people.Clear();
        _buildings.Clear();
        _harvestables.Clear();
        foreach (var field in typeof(Figures).GetFields())
        {
            // Reflection reads the public fields, so a new public static Figure joins the grid
            // without a change here. Fields of other types are skipped and leave no gap.
            if (field.GetValue(null) is not Figure figure)
                continue;

            // Rows hold eight figures. The tenth has index 9, so it gets column 1 and row 1, which
            // is x = -3.7 and z = -3.1.
            var column = _people.Count % 8;
            var row = _people.Count / 8;
            _people.Add(Put(figure.Build(), column * 1.5f - 5.2f, -1.5f - row * 1.6f));
        }

        _buildings.Add(Put(CreateModel(Houses.House[1], BuildingClips.Animator()), -3, 3));
        _harvestables.Add(Put(CreateModel(Trees.Oak[0], HarvestClips.Animator(ObjectClips.Bend)), 2, 3));
        _harvestables.Add(Put(Sheep.Build(), 5, 2));
        Showroom.Furnish(scene, 9, 0.8f, 40);

        SceneObject Put(SceneObject model, float x, float z)
        {
            model.Transform.LocalPosition = new Vector3(x, 0, z);
            model.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
            return scene.Add(model);
        }
    }

    public override IEnumerable<ExhibitStep> Steps() =>
        [.. StepsOf("People", _people, ClipsOfPeople), .. StepsOf("Building", _buildings, ClipsOfBuildings),
            .. StepsOf("Harvest", _harvestables, ClipsOfHarvestables)];

    /// <summary>
    /// The lambda keeps the list itself and not a copy, so steps made before Build still find the
    /// models added later.
    /// </summary>
    private static IEnumerable<ExhibitStep> StepsOf(string kind, List<SceneObject> models, string[] clips) =>
        clips.Select(clip => new ExhibitStep($"{kind}: {clip}", () => models.ForEach(model => model.Play(clip)), 0.8f));

    private static SceneObject CreateModel(Mesh mesh, StateAnimator animator) =>
        new(mesh.Name) { Components = { new MeshRenderer(mesh), animator } };
}
