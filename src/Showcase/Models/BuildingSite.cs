/*
 * Puts a house, a tree and a rock next to each other and plays their clips through animator
 * triggers. The steps for the house fire triggers on its own animator, while the harvest steps go
 * through Show, which sets tree and rock to the same stage and then triggers both of their
 * animators. The stage is kept between steps, so each harvest goes on where the last one stopped.
 */
using Content.Clips;
using Content.Models;

namespace Showcase.Models;

/// <summary>A house, a tree and a rock, with the clips for building, harvesting and damage.</summary>
public sealed class BuildingSite : Exhibit
{
    private readonly MeshRenderer _house = new(Houses.House[1]);
    private readonly MeshRenderer _tree = new(Trees.Oak[0]);
    private readonly MeshRenderer _rock = new(Nature.Rock[0]);
    private readonly StateAnimator _buildingAnimator = BuildingClips.Animator();
    private readonly StateAnimator[] _harvestAnimators =
        [HarvestClips.Animator(ObjectClips.Bend), HarvestClips.Animator(HarvestClips.Hit)];

    private int _stage;

    public override string Group => "Models";

    public override void Build(Scene scene)
    {
        scene.Add(CreateModel(_house, _buildingAnimator, 0, 0.6f));
        scene.Add(CreateModel(_tree, _harvestAnimators[0], -3.6f, -0.5f));
        scene.Add(CreateModel(_rock, _harvestAnimators[1], 3.6f, -0.5f));
        Showroom.Furnish(scene, 8, 1.2f);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Build", () => _buildingAnimator.SetTrigger("build")),
        new("Upgrade", () =>
        {
            // The renderer stays and only its mesh changes, so the animator on the same object can
            // go on with the new house.
            _house.Mesh = Houses.House[2];
            _buildingAnimator.SetTrigger("upgrade");
        }),
        new("Damage", () => _buildingAnimator.SetTrigger("damage"), 0.5f),
        new("Harvest", Harvest, 0.6f),
        new("Harvest more", Harvest, 0.6f),
        new("Harvest the rest", Harvest, 0.6f),
        new("Grow again", () => Show(0, "objectRespawn")),
        new("Destroy", () => _buildingAnimator.SetTrigger("destroyed"), 1.2f),
    ];

    /// <summary>
    /// Stops at the last stage of the rock: if that were 3, the stages would be 1, 2, 3 and then 3
    /// again. The tree uses the same index, so it needs a mesh for each stage of the rock.
    /// </summary>
    private void Harvest() => Show(Math.Min(_stage + 1, Nature.Rock.Last), "objectHit");

    private void Show(int stage, string trigger)
    {
        _stage = stage;
        _tree.Mesh = Trees.Oak[stage];
        _rock.Mesh = Nature.Rock[stage];
        foreach (var animator in _harvestAnimators)
            animator.SetTrigger(trigger);
    }

    private static SceneObject CreateModel(MeshRenderer renderer, StateAnimator animator, float x, float z) =>
        new(renderer.Mesh.Name)
        {
            Transform = { LocalPosition = new(x, 0, z), LocalEulerAngles = new(0, 195, 0) },
            Components = { renderer, animator },
        };
}
