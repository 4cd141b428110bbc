/*
 * Shows a building's level-up by hiding its renderer and acting out the change with props on a
 * temporary stage. Play splits the new mesh with Sort, which compares its bodies with those of the
 * old mesh and numbers them as core, old towers, new parts or cloths. These number ranges then
 * decide which animation a prop gets and when. All steps are queued up front at absolute times,
 * with a running time that grows with the number of parts. The last step destroys the stage and
 * enables the renderer, which already holds the new mesh.
 */
using System.Numerics;
using Content.Clips;
using Content.Effects;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>
/// The castle, or any other building, gains a level. The old one trembles and shines, what is new on it rises part by
/// part, and its pennants shoot out. What is new is found by comparing the two models.
/// </summary>
public static class CastleGrown
{
    /// <summary>
    /// Corner yields 0 to 5, new parts count up from 10 and cloths from 100. Play selects props by
    /// these ranges, so they must not overlap.
    /// </summary>
    private const int Core = 0, OldTowers = 1, New = 10, FirstFlag = 100;
    private const float Tolerance = 0.5f;

    private static readonly Color Fresh = Color.Hex("#FFF0B8").WithAlpha(0.85f);

    public static Sequence Play(MeshRenderer castle, Mesh next, IReadOnlyList<SceneObject> onlookers)
    {
        var (look, place, camera) = (castle.Object, castle.Transform.Position, castle.Loop.Module<CameraDirector>());
        // Must run before castle.Mesh is replaced, since Sort would otherwise compare the new
        // model with itself and find nothing new.
        var pieces = MeshPieces.Split(next, bodies => Sort(bodies, castle.Mesh));
        var stage = new SceneObject("Growth");
        look.Add(stage);
        var before = stage.Prop(castle.Mesh, Vector3.Zero, isShown: true);
        castle.Enabled = false;
        castle.Mesh = next;
        // The array is needed because props is filtered several times, and a lazy query would add
        // new props on each pass.
        var props = pieces.Select(piece => (piece.Group, Prop: stage.Prop(piece.Group < FirstFlag ? piece : piece.From(HangsFrom(piece))))).ToArray();
        // All effects are made for the castle, and fit themselves to smaller buildings.
        var size = MathF.Min(1, next.Bounds.Size.X / 10);
        var show = new Sequence().EndWith(look)
            .CallAt(0, () =>
            {
                before.Do(Verbs.Shake);
                MomentEffects.Trickle.Show(place, 2.2f * size);
            })
            .CallAt(0.3, () => MomentEffects.CastleLight.Show(place, size));
        show.CallAt(0.44, () =>
        {
            before.Active = false;
            // Relies on the core being the first piece.
            props[0].Prop.Do(Verbs.Puff);
            camera.Shake(0.15f * size, 0.4f);
        });
        // What was there already leaps in turn, from the left to the right.
        var old = props.Where(static part => part.Group is >= OldTowers and < New).OrderByDescending(static part => part.Prop.Transform.LocalPosition.X).ToArray();
        for (var i = 0; i < old.Length; i++)
        {
            var tower = old[i].Prop;
            // Towers appear together as the old model vanishes, though they hop in turn. Otherwise
            // each would be missing until its hop.
            show.CallAt(0.44, () => tower.Active = true);
            show.CallAt(0.5 + i * 0.09, () => tower.Do(Verbs.Hop));
        }

        // Leaves time for the hops: with five towers, the first new part rises at 0.5 + 0.45 +
        // 0.15 = 1.1.
        var at = 0.5 + old.Length * 0.09 + 0.15;
        foreach (var (_, prop) in props.Where(static part => part.Group is >= New and < FirstFlag))
        {
            show.CallAt(at, () =>
            {
                prop.Do(Verbs.Rise);
                prop.Shine(Fresh, 0.9f);
                MomentEffects.Thud.Show(prop.Transform.Position, MathF.Max(0.4f, 1.1f * size));
                camera.Shake(0.12f * size, 0.25f);
            });
            at += size > 0.6f ? 0.24 : 0.08;
        }

        at += 0.2;
        foreach (var (_, prop) in props.Where(static part => part.Group >= FirstFlag))
        {
            // Banners are higher than 1.3 and pennants lower than 0.7, so 1 separates them.
            var isBanner = prop.Get<MeshRenderer>()!.Mesh.Bounds.Size.Y > 1;
            show.CallAt(at, () =>
            {
                prop.Do(isBanner ? Verbs.Unroll : Verbs.Unfurl);
                prop.Shine(Fresh, 0.5f);
            });
            at += 0.06;
        }

        var top = next.Bounds.Max.Y;
        for (var i = 0; i < 3 && size > 0.6f; i++)
        {
            var sky = place + new Vector3((i - 1) * 4.2f, top * (i == 1 ? 0.95f : 0.72f), -2.5f);
            // The third one starts at 0.69 after the cloths, when the stage is already gone, so
            // its position is computed beforehand.
            show.CallAt(at + 0.25 + i * 0.22, () => MomentEffects.Firework.Show(sky));
        }

        return show.CallAt(at + 0.1, () =>
            {
                MomentEffects.LightRing.Show(place, MathF.Max(0.9f, 2 * size));
                foreach (var side in (int[])[-1, 1])
                    MomentEffects.Celebration.Show(place + new Vector3(side * 4.4f, 0.6f, -4) * size, MathF.Max(1, 1.7f * size));
                foreach (var person in onlookers)
                    person.Get<StateAnimator>()!.SetTrigger("victory");
            })
            .CallAt(at + 0.65, () =>
            {
                // Both happen in one step, so that the building is neither missing nor drawn
                // twice.
                stage.Destroy();
                castle.Enabled = true;
            });
    }

    /// <summary>A pennant hangs on its pole, a banner on its upper edge.</summary>
    private static Vector3 HangsFrom(MeshPiece piece)
    {
        var size = piece.Mesh.Bounds.Size;
        return size.Y > 1 ? piece.Foot + new Vector3(0, size.Y, 0) : piece.Foot - new Vector3(size.X / 2, 0, 0);
    }

    private static int[] Sort(IReadOnlyList<Bounds> bodies, Mesh old)
    {
        var known = new List<Bounds>();
        // Split serves just to pass each old body to the callback; the pieces it returns are
        // dropped.
        MeshPieces.Split(old, body =>
        {
            known.Add(body);
            return -1;
        });
        var groups = new int[bodies.Count];
        var found = new List<(Bounds Bounds, List<int> Bodies)>();
        var flags = bodies.Where(static body => IsPennant(body) || IsBanner(body)).ToList();
        for (var i = 0; i < groups.Length; i++)
        {
            var body = bodies[i];
            // The emblem on a cloth goes with it.
            var flag = flags.FindIndex(cloth => Holds(cloth, body));
            // Cloths are tested before known bodies, so pennants that the old model already had
            // shoot out again too.
            if (flag >= 0)
                groups[i] = FirstFlag + flag;
            else if (!known.Exists(other => IsSame(other, body)))
                Bodies.Add(found, body, i);
            else
                groups[i] = Corner(body);
        }

        var number = New;
        // False sorts before true, so parts that start at a height of 1 or lower rise first, and
        // within each half those with the largest Z lead.
        foreach (var (_, members) in found.OrderBy(static part => part.Bounds.Min.Y > 1).ThenByDescending(static part => part.Bounds.Center.Z))
        {
            members.ForEach(member => groups[member] = number);
            number++;
        }

        return groups;
    }

    /// <summary>The towers at the four corners, and the one on the roof.</summary>
    private static int Corner(Bounds body)
    {
        var (middle, size) = (body.Center, body.Size);
        // A narrow body centred at X 3, Z -2 gets 1 + 1 + 0 = 2. The width limit keeps long walls
        // in the core.
        if (MathF.Abs(middle.X) > 1.85f && MathF.Abs(middle.X) < 4.2f && size.X < 2.6f && MathF.Abs(middle.Z) > 0.8f)
            return OldTowers + (middle.X > 0 ? 1 : 0) + (middle.Z > 0 ? 2 : 0);
        return body.Min.Y > 3.4f && MathF.Abs(middle.X) < 1.8f && MathF.Abs(middle.Z) < 1.8f ? OldTowers + 4 : Core;
    }

    /// <summary>Flat, high up, and longer than it is high.</summary>
    private static bool IsPennant(Bounds body) =>
        body.Min.Y > 2.5f && body.Size.Z < 0.3f && body.Size.X is > 0.8f and < 1.1f && body.Size.Y is > 0.4f and < 0.7f;

    /// <summary>A long cloth on a wall.</summary>
    private static bool IsBanner(Bounds body) => body.Size.Z < 0.12f && body.Size.X is > 0.4f and < 0.8f && body.Size.Y is > 1.3f and < 1.9f;

    /// <summary>
    /// The minimum equals body.Min only if the widened cloth starts no later on any axis, and
    /// likewise for the maximum. A cloth therefore holds itself.
    /// </summary>
    private static bool Holds(Bounds cloth, Bounds body) =>
        Vector3.Max(cloth.Min - new Vector3(0.02f, 0.02f, 0.08f), body.Min) == body.Min && Vector3.Min(cloth.Max + new Vector3(0.02f, 0.02f, 0.08f), body.Max) == body.Max;

    /// <summary>
    /// A body that grows 0.6 in height counts as new, while one that merely moves by 0.3 is still
    /// the same.
    /// </summary>
    private static bool IsSame(Bounds a, Bounds b) =>
        Vector3.Distance(a.Center, b.Center) < Tolerance && Vector3.Distance(a.Size, b.Size) < Tolerance;
}
