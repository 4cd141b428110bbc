using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Models;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>
/// The scaffold trembles and flies apart, walls, roof and all the rest come down one after the other, and light runs over
/// the ground.
/// </summary>
public static class BuildingFinished
{
    private static readonly IReadOnlyList<MeshPiece> Scaffold = MeshPieces.Split(Groundwork.Scaffold, static body =>
        body.Min.Y < 0.26f && body.Size.Y < 0.8f && body.Size.X + body.Size.Z > 2 ? 0
        : 1 + Cell(body.Center.X) + 4 * Cell(body.Center.Z) + 16 * (body.Center.Y > 1.3f ? 1 : 0));

    /// <param name="look">Holds the building's model, with its front along Z.</param>
    /// <param name="finished">The model as it stays; switched off until then.</param>
    /// <param name="sign">Comes up over the roof at the end.</param>
    public static Sequence Play(SceneObject look, MeshRenderer finished, SceneObject? sign, IReadOnlyList<SceneObject> onlookers)
    {
        var center = look.Transform.Position;
        var stage = new SceneObject("Building moment");
        look.Add(stage);
        var scaffold = new SceneObject("Scaffold") { Components = { new ClipPlayer() } };
        stage.Add(scaffold);
        var planks = Scaffold.Select(piece => scaffold.Prop(piece, isShown: true)).ToArray();
        var pieces = BuildingParts.Of(finished.Mesh).Select(piece => stage.Prop(piece)).ToArray();
        var width = finished.Mesh.Bounds.Size.X;
        var shake = look.Stage.Loop.Module<CameraDirector>();
        finished.Enabled = false;

        var show = new Sequence().EndWith(look)
            .CallAt(0, () =>
            {
                scaffold.Do(Verbs.Shake);
                MomentEffects.Trickle.Show(center);
            })
            .CallAt(0.4, () =>
            {
                for (var i = 1; i < planks.Length; i++)
                    Throw(planks[i].Transform, center, i);
                MomentEffects.Burst.Show(center + Vector3.UnitY);
            })
            .CallAt(0.44, () => pieces[0].Do(Verbs.DropIn))
            .CallAt(0.68, () =>
            {
                planks[0].Active = false;
                MomentEffects.Thud.Show(center, width * 0.42f);
                shake.Shake(0.14f, 0.25f);
                foreach (var person in onlookers)
                    person.Get<StateAnimator>()!.SetTrigger("hit");
            });
        var at = 0.72;
        for (var i = 1; i < pieces.Length; i++)
        {
            var (piece, isRoof) = (pieces[i], i == 1);
            show.CallAt(at, () => piece.Do(isRoof ? Verbs.DropIn : Verbs.Pop));
            if (isRoof)
            {
                show.CallAt(at + 0.24, () =>
                {
                    pieces[0].Do(Verbs.Settle);
                    MomentEffects.SmallThud.Show(center + new Vector3(0, pieces[1].Transform.LocalPosition.Y, 0), 2.4f);
                    shake.Shake(0.07f, 0.2f);
                });
            }

            at += isRoof ? 0.25 : 0.055;
        }

        at += 0.14;
        return show
            .CallAt(at, () =>
            {
                stage.Destroy();
                finished.Enabled = true;
                finished.Get<ClipPlayer>()?.Play(Verbs.Puff);
                finished.Get<StateAnimator>()?.SetTrigger("proud");
            })
            .CallAt(at + 0.1, () =>
            {
                MomentEffects.LightRing.Show(center);
                // From both corners, so that the middle stays free for the sign.
                MomentEffects.Celebration.Show(look.Transform.TransformPoint(new Vector3(-width * 0.6f, 0, 1.4f)), 1.1f);
                MomentEffects.Celebration.Show(look.Transform.TransformPoint(new Vector3(width * 0.6f, 0, 1.4f)), 1.1f);
                foreach (var person in onlookers)
                    person.Get<StateAnimator>()!.SetTrigger("marvel");
            })
            .CallAt(at + 0.25, () => sign?.Do(Verbs.Pop))
            .CallAt(at + 2.2, () => sign?.Do(Verbs.Vanish, () => sign.Active = false));
    }

    private static void Throw(Transform plank, Vector3 center, int number)
    {
        var outward = Vector3.Normalize((plank.Position - center) with { Y = 0 } + new Vector3(0.01f, 0, 0));
        var chance = number * 0.37f % 1;
        // Those in front fly to the sides, or they would hide what comes.
        if (outward.Z < -0.3f)
            outward = Vector3.Normalize(outward with { X = outward.X + (number % 2 == 0 ? 1.4f : -1.4f), Z = 0 });
        // Long boards are gone first: they would cover the door.
        var isLong = plank.Object.Get<MeshRenderer>()!.Mesh.Bounds.Size.X > 2.5f;
        plank.Fling(outward * (isLong ? 9 : 3.4f + 2.4f * chance) + new Vector3(0, 5 + 3 * chance, 0),
            new Vector3(outward.Z * 460, 140 * (chance - 0.5f), -outward.X * 460), center.Y + 0.1f, isLong ? 0.38f : 0.5f + 0.2f * chance);
    }

    private static int Cell(float at) => Math.Clamp((int)MathF.Floor(at / 1.1f) + 2, 0, 3);
}
