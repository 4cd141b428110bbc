/*
 * Plays the effects of a chest that is made anew for each run. Build keeps the scene, because Play
 * needs it again when the step is used.
 */
using Content.Models;
using Content.Moments;
using Content.Units;

namespace Showcase.Moments;

/// <summary>The effects when a chest is opened.</summary>
public sealed class ChestMoment : Exhibit
{
    private Scene _scene = null!;

    public override string Group => "Moments";

    public override float PictureAfter => 0.3f;

    public override void Build(Scene scene)
    {
        _scene = scene;
        var stage = new HomeStage(scene, "");
        stage.AddPerson(Figures.Warden, -1.5f, -14.6f, HomeStage.OnGround(0.6f, -13.4f));
        stage.AddCamera(0, -12.6f, 17);
        Play();
    }

    public override IEnumerable<ExhibitStep> Steps() => [new("Open", Play, 2)];

    private void Play()
    {
        var chest = _scene.Add(new SceneObject("Closed chest")
        {
            Transform =
            {
                LocalPosition = HomeStage.OnGround(0.6f, -13.4f),
                LocalEulerAngles = new Vector3(0, 172, 0),
                LocalScale = new Vector3(1.5f),
            },
            Components = { new MeshRenderer(Props.ChestBox) },
        });
        // The burst needs the chest in the scene, so it comes first. The chest goes in the same
        // call, so the effects must continue without it, and the next run finds the place empty.
        ChestOpened.Burst(chest);
        chest.Destroy();
    }
}
