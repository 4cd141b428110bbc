/*
 * Plays three blows against a tree that is kept for the next run. Tree and stump stand in the same
 * place from the start. Fell hides the stump, shows the tree and schedules the blows in one
 * Moment; the first two call Bend, and the last one shows the stump and lets the tree fall.
 */
using Content.Clips;
using Content.Models;
using Content.Moments;
using Content.Units;
using Game.Units;

namespace Showcase.Moments;

/// <summary>The effects of three blows with an axe: the first two bend the tree, and the third one fells it.</summary>
public sealed class HarvestMoment : Exhibit
{
    /// <summary>Seconds between two blows.</summary>
    private const float BlowInterval = 0.82f;

    /// <summary>Seconds from the start of a blow until it hits.</summary>
    private const float BlowDelay = 0.37f;

    private SceneObject _hero = null!;
    private SceneObject _tree = null!;
    private MeshRenderer _stump = null!;

    public override string Group => "Moments";

    public override float PictureAfter => 0.5f;

    public override void Build(Scene scene)
    {
        var clearing = new Vector2(4.4f, -5.6f);
        var stage = new HomeStage(scene, "", clearing: clearing);
        var treePosition = HomeStage.OnGround(clearing.X, clearing.Y);
        _tree = scene.Add(new SceneObject("Tree")
        {
            Transform = { LocalPosition = treePosition },
            Components = { new ClipPlayer() },
            Children = { new SceneObject("Mesh") { Components = { new MeshRenderer(Trees.Oak[0]) } } },
        });
        _stump = new MeshRenderer(Trees.Oak[Trees.Stump]);
        scene.Add(new SceneObject("Stump") { Transform = { LocalPosition = treePosition }, Components = { _stump } });

        _hero = stage.AddPerson(Figures.Warden, clearing.X - 1.3f, clearing.Y - 0.6f, treePosition, Gear.Axe[0]);
        stage.AddCamera(clearing.X, clearing.Y + 0.2f, 15);
        Fell();
    }

    public override IEnumerable<ExhibitStep> Steps() => [new("Fell", Fell, 4)];

    private void Bend()
    {
        // Passes the tree and its mesh object separately, so the mesh must remain the first child
        // of the tree.
        TreeFelled.Bend(_tree, _tree.Children[0], _hero.Transform.Position);
        _tree.Play(ObjectClips.Bend);
    }

    private void Fell()
    {
        // Restores the state before the first blow, because an earlier run ends with a visible
        // stump and a fallen tree.
        _stump.Enabled = false;
        _tree.Active = true;
        var moment = new Moment(_tree);
        for (var blow = 0; blow < 3; blow++)
        {
            // The sound and the bending wait until the axe hits, so they come 0.37 seconds after
            // each start: at 0.37, 1.19 and, for the sound alone, 2.01 seconds.
            moment.At(blow * BlowInterval).React([_hero], UnitAnimations.AttackAxe).In(BlowDelay).Sound("Chop");
            if (blow < 2)
                moment.Call(Bend);
        }

        // Continues from the time that the loop reached last, so the tree falls with the third
        // hit. The stump is switched on first, so there is no gap when the tree leaves its place.
        moment.Call(() =>
        {
            _stump.Enabled = true;
            TreeFelled.Fall(_tree, _hero.Transform.Position);
        });
    }
}
