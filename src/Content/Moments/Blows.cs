using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Units;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>What is seen when a blow lands, at the moment that the clip names.</summary>
public static class Blows
{
    private const float FaceTop = 0.645f;

    private static readonly Dictionary<Mesh, Mesh?> Hats = [];

    /// <param name="weight">1 for a sword, 0.5 for an arrow, 2 for a club.</param>
    public static void Land(SceneObject target, Vector3 from, float weight = 1)
    {
        var (place, way) = Aim(target, from);
        target.Get<Flinch>()?.Take(way * (0.32f * weight));
        MomentEffects.Clash.Show(place + new Vector3(0, 0.85f, 0) - way * 0.25f, 0.8f + 0.2f * weight);
    }

    /// <summary>The last blow: thrown back, down, gone in a puff, and a hat remains for a while.</summary>
    public static void Fell(SceneObject target, Vector3 from)
    {
        target.Get<StateAnimator>()!.SetTrigger("death");
        Falls(target, from, 0.9f);
        target.Stage.Loop.Timers.After(0.9f, () => target.Active = false).EndWith(target);
    }

    /// <summary>What goes with a fall that the rules have begun.</summary>
    /// <param name="seconds">Until the body is taken away.</param>
    public static void Falls(SceneObject target, Vector3 from, float seconds)
    {
        var (place, way) = Aim(target, from);
        target.Transform.Forward = -way;
        Land(target, from, 0);
        var (ground, scene, hat) = (place + way * 2.1f, target.Scene!, HatOf(target));
        new Sequence()
            .CallAt(0.36, () => MomentEffects.SmallThud.Show(ground))
            .CallAt(seconds, () =>
            {
                MomentEffects.Gone.Show(ground);
                if (hat is not null)
                    LeaveHat(scene, hat, ground + new Vector3(0, 0.3f, 0), way, place.Y);
            });
    }

    /// <summary>A club hits the ground: whoever is near leaps.</summary>
    public static void Shatter(SceneObject brute, IReadOnlyList<SceneObject> near)
    {
        var place = brute.Transform.Position + brute.Transform.Forward * 1.5f;
        MomentEffects.Quake.Show(place);
        brute.Stage.Loop.Module<CameraDirector>().Shake(0.22f, 0.3f);
        foreach (var unit in near)
        {
            if (unit.Active && unit != brute && Vector3.Distance(unit.Transform.Position, place) < 2.6f)
                unit.Get<Flinch>()?.Take(Vector3.Normalize(unit.Transform.Position - place + Vector3.UnitY * 1.6f) * 0.75f);
        }
    }

    private static (Vector3 Place, Vector3 Way) Aim(SceneObject target, Vector3 from)
    {
        var place = target.Transform.Position;
        return (place, Vector3.Normalize((place - from) with { Y = 0 } + new Vector3(0, 0, 0.001f)));
    }

    private static void LeaveHat(Scene scene, Mesh hat, Vector3 place, Vector3 way, float floor)
    {
        var left = new SceneObject("Hat") { Transform = { LocalPosition = place }, Components = { new MeshRenderer(hat), new ClipPlayer() } };
        scene.Add(left);
        left.Transform.Fling(way * 0.9f + new Vector3(0, 4.6f, 0), new Vector3(0, 300, 0), floor + 0.02f, 1.1f, stays: true);
        left.Stage.Loop.Timers.After(2.6, () => left.Do(Verbs.Vanish, left.Destroy)).EndWith(left);
    }

    /// <summary>All that rises above the face; taken from the head once for each kind of unit.</summary>
    private static Mesh? HatOf(SceneObject unit)
    {
        if (Figure.PartOf(unit, Figure.Head).Get<MeshRenderer>()?.Mesh is not { } head)
            return null;
        if (!Hats.TryGetValue(head, out var hat))
            Hats[head] = hat = MeshPieces.Split(head, static body => body.Max.Y > FaceTop ? 0 : -1) is [var piece] ? piece.Mesh : null;
        return hat;
    }
}
