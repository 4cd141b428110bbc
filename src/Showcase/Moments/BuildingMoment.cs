/*
 * Plays the effects of a finished building on one plot, for each building look except the castle.
 * Build places an empty holder object, three people who look at it and a camera, and then plays
 * the building of the plot itself. Each step calls Play with another id, which replaces the model
 * in the holder and starts the effects again with the same people.
 */
using Content.Buildings;
using Content.Clips;
using Content.Levels;
using Content.Moments;
using Content.Theme;
using Content.Units;
using Game.Tables;

namespace Showcase.Moments;

/// <summary>The effects when a building is finished. Each step shows another building.</summary>
public sealed class BuildingMoment : Exhibit
{
    private const string Plot = "BuildingHouse1";

    private Vector3 _position;
    private SceneObject _building = null!;
    private List<SceneObject> _people = null!;

    public override string Group => "Moments";

    public override float PictureAfter => 0.3f;

    public override void Build(Scene scene)
    {
        var stage = new HomeStage(scene, Plot);
        var plot = HomeIsland.Plots[Plot];
        _position = HomeStage.OnGround(plot.X, plot.Y);
        _building = scene.Add(new SceneObject("Look")
        {
            Transform = { LocalPosition = _position, LocalEulerAngles = new Vector3(0, 180, 0) },
        });

        _people =
        [
            stage.AddPerson(Figures.Warden, plot.X + 1.2f, plot.Y - 4.4f, _position),
            stage.AddPerson(Figures.Woodcutter, plot.X - 3.6f, plot.Y - 3.4f, _position),
            stage.AddPerson(Figures.Buyer, plot.X + 4.2f, plot.Y - 2.6f, _position),
        ];

        stage.AddCamera(plot.X, plot.Y - 2.4f, 21);
        Play(Plot);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
        HomeLooks.All.Keys.Where(static id => id != BuildingData.CastleId).Select(id => new ExhibitStep(id, () => Play(id), 3));

    private void Play(string id)
    {
        // Works on a copy of the list, because the loop removes the children from the holder.
        foreach (var child in _building.Children.ToList())
            child.Destroy();
        var model = new MeshRenderer(HomeLooks.All[id][2]);
        _building.Add(new SceneObject("Model") { Components = { model, BuildingClips.Animator() } });
        // The sign is made in a callback, so it doesn't exist until the effects ask for it. It
        // floats 0.9 above the top of the mesh: for a building 3 units high, that is 3.9 above the
        // ground.
        BuildingFinished.Play(_building, model, _people, () =>
        {
            var sign = _building.Scene!.Add(UpgradeSign.Make(UiIcons.People, "+1 customer"));
            sign.Transform.LocalPosition = _position + new Vector3(0, model.Mesh.Bounds.Max.Y + 0.9f, 0);
            return sign;
        });
    }
}
