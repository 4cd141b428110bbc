/*
 * Lets the castle grow by one level per run. Build adds the castle and four people who look at it,
 * and a timer starts the first run; the step calls the same method. The level and the renderer
 * belong to the exhibit, so each run goes on from the level of the last one.
 */
using Content.Models;
using Content.Moments;
using Content.Units;
using Game.Tables;

namespace Showcase.Moments;

/// <summary>The effects when the castle reaches the next level.</summary>
public sealed class CastleMoment : Exhibit
{
    private readonly MeshRenderer _castle = new(Castle.Keep[6]);
    private List<SceneObject> _people = null!;
    private int _level = 6;

    public override string Group => "Moments";

    public override float PictureAfter => 0.3f;

    public override void Build(Scene scene)
    {
        var stage = new HomeStage(scene, BuildingData.CastleId);
        var position = HomeStage.OnGround(0, 2);
        scene.Add(new SceneObject("Castle")
        {
            Transform = { LocalPosition = position, LocalEulerAngles = new Vector3(0, 180, 0) },
            Components = { _castle },
        });
        _people =
        [
            stage.AddPerson(Figures.Warden, 0.3f, -4.6f, position), stage.AddPerson(Figures.Militia, -2.4f, -4.2f, position),
            stage.AddPerson(Figures.Archer, 2.8f, -4.3f, position), stage.AddPerson(Figures.Buyer, 5.2f, -3.6f, position),
        ];
        stage.AddCamera(0, 1.8f, 25);

        // The effects depend on the camera, which must be in position first.
        scene.Stage.Loop.Timers.After(0.07, Grow).EndWith(_castle);
    }

    public override IEnumerable<ExhibitStep> Steps() => [new("Grow", Grow, 4)];

    private void Grow()
    {
        // Starts again at 1 after the last level and never reaches 0: if the last level were 10, 6
        // would give 7, 9 would give 10, and 10 would give 10 % 10 + 1 = 1.
        _level = _level % Castle.Keep.Last + 1;
        BuildingGrown.Play(_castle, Castle.Keep[_level], _people);
    }
}
