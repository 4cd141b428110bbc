/*
 * Sets a ballista opposite a palisade and fires it once, shortly after the scene is built. The bow
 * is an object of its own above the base, and the callback given to the shot makes the tower sink.
 */
using System.Numerics;
using Content.Clips;
using Content.Models;
using Content.Moments;
using Engine.Animation;
using Engine.Scenes;

namespace Showcase.Moments;

/// <summary>One shot, from the drawn bow to the hit.</summary>
public sealed class BallistaMoment : Exhibit
{
    public override string Group => "Moments";

    public override float PictureAfter => 0.5f;

    public override void Build(Scene scene)
    {
        var stage = new HomeStage(scene, "", clear: new Vector2(0, -9));
        var place = new Vector2(-3.6f, -9.4f);
        stage.Put(Props.BallistaBase[2], place, 0);
        var target = HomeStage.Ground(5.2f, -8.2f);
        var tower = stage.Put(Strongholds.Palisade, new Vector2(5.2f, -8.2f), 200);
        tower.Add(new ClipPlayer());
        var bow = scene.Add(BallistaShot.Make(2));
        bow.Transform.LocalPosition = HomeStage.Ground(place.X, place.Y) + new Vector3(0, 1.05f, 0);
        // Leaves out the difference in height, so the bow turns to the target but stays level. Its
        // position must be set before, because the direction is measured from there.
        bow.Transform.Forward = (target - bow.Transform.Position) with { Y = 0 };
        stage.Look(0.6f, -8.6f, 13.5f);
        new Moment(bow).At(0.2).Call(() => BallistaShot.Play(bow, target, () => tower.Do(Verbs.Sink)));
    }
}
