using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Game.Utils;

namespace Content.Moments;

/// <summary>What is seen when a blow lands, at the moment that the clip names.</summary>
public static class Blows
{
    private const float FaceTop = 0.645f;

    /// <summary>Until somebody who was thrown back has come to lie.</summary>
    private const float FallSeconds = 0.9f;

    /// <summary>Within reach of a club that strikes the ground.</summary>
    private const float QuakeRadius = 2.6f;

    private static readonly Dictionary<Mesh, Mesh?> Hats = [];

    /// <summary>The way of a blade, before whoever strikes.</summary>
    public static void Swing(SceneObject striker, Vector3 target, bool isOurs) =>
        (isOurs ? BattleEffects.OurSlash : BattleEffects.TheirSlash)
            .Show(striker.Transform.Position, 1, Way(striker.Transform.Position, target));

    /// <param name="weight">1 for a sword, 0.6 for an arrow.</param>
    public static void Land(SceneObject body, Vector3 from, float weight = 1)
    {
        var way = Way(from, body.Transform.Position);
        body.Get<Flinch>()?.Take(way * (0.32f * weight));
        BattleEffects.Clash.Show(body.Transform.Position + new Vector3(0, 0.85f, 0) - way * 0.25f, 0.8f + 0.2f * weight);
    }

    /// <summary>The last blow: thrown back, down, gone in a puff, and a hat remains for a while.</summary>
    /// <param name="body">Belongs to nobody any more, and ends with its fall.</param>
    public static void Fell(SceneObject body, Vector3 from)
    {
        var way = Way(from, body.Transform.Position);
        var (floor, ground) = (body.Transform.Position.Y, body.Transform.Position + way * 2.1f);
        body.Transform.Forward = -way;
        body.Play("death");
        new Moment(body)
            .At(0.36).Show(MomentEffects.SmallThud, ground)
            .At(FallSeconds).Show(BattleEffects.Gone, ground).Sound("Pop").Call(() =>
            {
                if (HatOf(body) is { } hat)
                    LeaveHat(body.Scene!, hat, ground + new Vector3(0, 0.3f, 0), way, floor);
                body.Destroy();
            });
    }

    /// <summary>A club hits the ground: whoever is near leaps.</summary>
    public static void Shatter(SceneObject brute)
    {
        var place = brute.Transform.Position + brute.Transform.Forward * 1.5f;
        BattleEffects.Quake.Show(place);
        brute.Quake(0.22f);
        brute.Sound("GroundStruck");
        foreach (var other in brute.Stage.FindAll<Flinch>())
        {
            var way = other.Transform.Position - place;
            if (other.Object != brute && way.Length() < QuakeRadius)
                other.Take(Vector3.Normalize(way + Vector3.UnitY * 1.6f) * 0.75f);
        }
    }

    private static Vector3 Way(Vector3 from, Vector3 to) =>
        Vector3.Normalize((to - from) with { Y = 0 } + new Vector3(0, 0, 0.001f));

    private static void LeaveHat(Scene scene, Mesh hat, Vector3 place, Vector3 way, float floor)
    {
        var left = scene.Add(new SceneObject("Hat")
        {
            Transform = { LocalPosition = place },
            Components = { new MeshRenderer(hat), new ClipPlayer() },
        });
        left.Transform.Fling(way * 0.9f + new Vector3(0, 4.6f, 0), new Vector3(0, 300, 0), floor + 0.02f, stays: true);
        new Moment(left).At(2.6).Call(() => left.Do(Verbs.Vanish, left.Destroy));
    }

    /// <summary>All that rises above the face; taken from the head once for each kind of unit.</summary>
    private static Mesh? HatOf(SceneObject body)
    {
        if (Figure.PartOf(body, Figure.Head).Get<MeshRenderer>()?.Mesh is not { } head)
            return null;
        if (!Hats.TryGetValue(head, out var hat))
        {
            var pieces = MeshPieces.Split(head, static part => part.Max.Y > FaceTop ? 0 : -1);
            Hats[head] = hat = pieces is [var piece] ? piece.Mesh : null;
        }

        return hat;
    }
}
