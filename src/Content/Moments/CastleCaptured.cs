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
/// The gate bursts, the towers fall one after the other, their banner goes down, ours goes up, and stars come. A keep that
/// lacks one of these parts falls with what it has.
/// </summary>
public static class CastleCaptured
{
    private const int Walls = 0, Gate = 1, Skull = 2, Roof = 3, FrontLeft = 4, FrontRight = 5, BackLeft = 6, BackRight = 7;

    private static readonly Dictionary<Mesh, IReadOnlyList<MeshPiece>> Known = [];

    /// <param name="keep">Its front is along Z.</param>
    /// <param name="standards">Their banners beside the way; ours take their places.</param>
    public static Sequence Play(MeshRenderer keep, IReadOnlyList<SceneObject> squad, IReadOnlyList<SceneObject> standards, int stars = 3)
    {
        if (!Known.TryGetValue(keep.Mesh, out var pieces))
            Known[keep.Mesh] = pieces = MeshPieces.Split(keep.Mesh, Sort);
        var (root, camera) = (keep.Object, keep.Loop.Module<CameraDirector>());
        var stage = new SceneObject("Capture") { Components = { new ClipPlayer() } };
        root.Add(stage);
        keep.Enabled = false;
        var parts = pieces.ToDictionary(static piece => piece.Group, piece => stage.PropFacing(piece, Heading(piece.Group), isShown: true));
        var top = new Vector3(0, 3.1f, 2.5f);
        foreach (var (part, prop) in parts)
        {
            // Huts and posts leave nothing where they stood.
            if (part >= FrontLeft && pieces.First(piece => piece.Group == part) is { Foot.Y: < 0.5f, Mesh.Bounds.Size.Y: > 2.5f })
                stage.Prop(Ruins.Stump, prop.Transform.LocalPosition with { Y = 0.3f }, part * 50, isShown: true).Transform.LocalScale = new Vector3(part < BackLeft ? 1 : 0.86f);
        }

        if (pieces.FirstOrDefault(static piece => piece.Group == Gate) is { } gate)
        {
            var (size, back) = (gate.Mesh.Bounds.Size, gate.Foot.Z + gate.Mesh.Bounds.Min.Z);
            stage.Prop(Ruins.Doorway, new Vector3(0, 0, back - 0.01f), isShown: true).Transform.LocalScale = new Vector3(size.X / 1.84f, size.Y / 1.95f, 1);
        }

        SceneObject[] heaps = [stage.Prop(Ruins.Heap, new Vector3(-1.5f, 2.6f, -0.7f), 40), stage.Prop(Ruins.Heap, new Vector3(1.3f, 2.6f, -0.2f), 200)];
        var theirs = Banner(stage, Banners.TheirCloth, top, 1.45f, isShown: true);
        var ours = Banner(stage, Banners.OurCloth, top, 1.45f, isShown: false);

        var show = new Sequence().EndWith(root)
            .CallAt(0, () =>
            {
                root.Scene!.Look(At(0, 0, 1.4f), 3.5f, 1.12f);
                stage.Do(Verbs.Shake);
                MomentEffects.Trickle.Show(At(0, 0.2f, 3), 1.6f);
            })
            .CallAt(0.38, () =>
            {
                stage.Do(Verbs.Release);
                MomentEffects.GateBurst.Show(At(0, 0.2f, 4));
                camera.Shake(0.3f, 0.45f);
                Throw(Gate, new Vector3(0.6f, 5, 5.5f), new Vector3(-420, 60, 40));
                Throw(Skull, new Vector3(-1.4f, 7.5f, 4), new Vector3(-300, 0, 220));
            });
        Fall(FrontLeft, 0.62);
        Fall(FrontRight, 0.84);
        Fall(BackLeft, 1.02);
        Fall(BackRight, 1.12);
        show.CallAt(1.24, () =>
            {
                if (parts.TryGetValue(Roof, out var roof))
                    roof.Do(Verbs.Sink, () => roof.Active = false);
                MomentEffects.Crash.Show(At(0, 3, 0), 1.2f);
                camera.Shake(0.25f, 0.35f);
                MomentEffects.Smoulder.Show(At(-1.6f, 3, -1));
                MomentEffects.Smoulder.Show(At(1.9f, 3, -1.6f), 0.8f);
            })
            .CallAt(1.5, () => Array.ForEach(heaps, static heap => heap.Do(Verbs.Pop)))
            .CallAt(1.3, () => theirs.Do(Verbs.Sink, () => theirs.Active = false))
            .CallAt(1.9, () =>
            {
                ours.Do(Verbs.Rise);
                MomentEffects.SmallThud.Show(At(top.X, top.Y, top.Z), 1.5f);
            })
            .CallAt(2.12, () => ours.Find("Cloth")!.Do(Verbs.Unroll))
            .CallAt(2.3, () =>
            {
                MomentEffects.LightRing.Show(At(0, 3.2f, 2.5f), 1.3f);
                MomentEffects.Celebration.Show(At(-3, 2.5f, 3.4f), 1.2f);
                MomentEffects.Celebration.Show(At(3, 2.5f, 3.4f), 1.2f);
            });
        for (var i = 0; i < squad.Count; i++)
        {
            var one = squad[i];
            show.CallAt(0.8 + i * 0.05, () => one.Get<StateAnimator>()!.SetTrigger("marvel"));
            show.CallAt(2.25 + i * 0.07, () => one.Get<StateAnimator>()!.SetTrigger("victory"));
        }

        for (var i = 0; i < standards.Count; i++)
        {
            var standard = standards[i];
            standard.Add(new ClipPlayer { Speed = 1.7f });
            var next = Banner(stage, Banners.OurCloth, stage.Transform.InverseTransformPoint(standard.Transform.Position), 0.95f, isShown: false);
            show.CallAt(2.34 + i * 0.1, () => standard.Do(Verbs.Sink, () => standard.Active = false));
            show.CallAt(2.74 + i * 0.1, () => next.Do(Verbs.Rise));
            show.CallAt(2.92 + i * 0.1, () => next.Find("Cloth")!.Do(Verbs.Unroll));
        }

        for (var i = 0; i < stars; i++)
        {
            var star = stage.Prop(Goods.StarBadge, new Vector3(2.4f * (1 - i), i == 1 ? 4 : 3.4f, 4.4f));
            // Turned up to the play camera.
            star.Transform.LocalEulerAngles = new Vector3(-48, 0, 0);
            star.Transform.LocalScale = new Vector3(3);
            show.CallAt(2.5 + i * 0.16, () =>
            {
                star.Do(Verbs.Pop);
                MomentEffects.StarBorn.Show(star.Transform.Position + new Vector3(0, 0.5f, 0));
            });
        }

        return show;

        Vector3 At(float x, float y, float z) => root.Transform.TransformPoint(new Vector3(x, y, z));

        void Throw(int part, Vector3 speed, Vector3 spin)
        {
            if (parts.TryGetValue(part, out var thrown))
                thrown.Transform.Fling(root.Transform.TransformDirection(speed), root.Transform.TransformDirection(spin), root.Transform.Position.Y + 0.2f);
        }

        void Fall(int part, double at)
        {
            if (!parts.TryGetValue(part, out var tower))
                return;
            var (foot, way) = (tower.Transform.Position, tower.Transform.Forward);
            var heap = stage.Prop(Ruins.Heap, tower.Transform.LocalPosition, part * 70);
            heap.Transform.Position = foot + way * 2.6f;
            show.CallAt(at, () =>
            {
                tower.Do(Verbs.Topple);
                MomentEffects.SmallThud.Show(foot, 2.5f);
            });
            show.CallAt(at + 0.63, () =>
            {
                MomentEffects.Crash.Show(foot + way * 2.8f);
                camera.Shake(0.2f, 0.3f);
            });
            show.CallAt(at + 0.72, () =>
            {
                tower.Dissolve();
                heap.Do(Verbs.Pop);
            });
        }
    }

    private static SceneObject Banner(SceneObject stage, Mesh cloth, Vector3 place, float size, bool isShown)
    {
        var pole = stage.Prop(Banners.Pole, place, isShown: isShown);
        pole.Transform.LocalScale = new Vector3(size);
        var hung = pole.Prop(cloth, new Vector3(0, Banners.BarHeight, 0.14f), isShown: isShown);
        hung.Name = "Cloth";
        return pole;
    }

    /// <summary>Towers fall away from the walls, those at the back behind them.</summary>
    private static float Heading(int part) => part switch { FrontLeft => -62, FrontRight => 62, BackLeft => -120, BackRight => 120, _ => 0 };

    private static int Sort(Bounds body)
    {
        var (middle, size) = (body.Center, body.Size);
        // Piles and the boards on them.
        if (body.Min.Y < -0.9f || size.Z > 5)
            return Walls;
        var isHouse = body.Min.Y > 1 && size.X > 1.5f * size.Z;
        if (MathF.Abs(middle.X) > 2.6f && (size.X < 4 || isHouse))
            return middle.Z > 0 ? middle.X < 0 ? FrontLeft : FrontRight : middle.X < 0 ? BackLeft : BackRight;
        if (middle.Z > 3.3f && middle.Y > 2.1f && middle.Y < 4.2f)
            return Skull;
        // Bars, and the light behind them.
        if (middle.Z > 2.9f && middle.Y < 2 && MathF.Abs(middle.X) < 1.1f && size.X < 3 && size.Z < 0.15f)
            return Gate;
        return middle.Y > 3.55f ? Roof : Walls;
    }
}
