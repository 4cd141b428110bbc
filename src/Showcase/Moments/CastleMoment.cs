using System.Numerics;
using Content.Models;
using Content.Moments;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;

namespace Showcase.Moments;

/// <summary>The castle grows a level.</summary>
public sealed class CastleMoment : Exhibit
{
    private readonly MeshRenderer _castle = new(Castle.Keep[6]);
    private List<SceneObject> _people = null!;
    private HomeStage _stage = null!;
    private int _level = 6;

    public override string Group => "Moments";

    public override float PictureAfter => 0.3f;

    public override void Build(Scene scene)
    {
        _stage = new HomeStage(scene, "Castle");
        var place = HomeStage.Ground(0, 2);
        scene.Add(new SceneObject("Castle") { Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, 180, 0) }, Components = { _castle } });
        _people =
        [
            _stage.Person(Figures.Warden, 0.3f, -4.6f, place), _stage.Person(Figures.Militia, -2.4f, -4.2f, place),
            _stage.Person(Figures.Archer, 2.8f, -4.3f, place), _stage.Person(Figures.Buyer, 5.2f, -3.6f, place),
        ];
        _stage.Look(0, 1.8f, 25);
        Play();
    }

    public override IEnumerable<ExhibitStep> Steps() => [new("Grow", Play, 4)];

    private void Play()
    {
        _level = _level % Castle.Keep.Last + 1;
        var camera = _stage.Camera.Transform;
        var (near, far) = (camera.Position, camera.Position - camera.Forward * 5);
        new Sequence().Append(camera.MoveTo(far, 0.7f).Eased(Ease.InOutSine)).Insert(2.7, camera.MoveTo(near, 0.8f).Eased(Ease.InOutSine));
        CastleGrown.Play(_castle, Castle.Keep[_level], _people);
    }
}
