using System.Numerics;
using Content.Clips;
using Content.Effects;
using Engine.Animation;
using Engine.Drawing;
using Engine.Effects;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>The squad leaps aboard, the sail falls open, the boat draws back and goes, a wake behind it.</summary>
public static class ShipCastsOff
{
    private const int Hull = 0, Sail = 1, Pennant = 2;

    /// <param name="boat">Its bow is along Z.</param>
    /// <param name="way">Where it sails to, in the world.</param>
    public static Sequence Play(MeshRenderer boat, IReadOnlyList<SceneObject> squad, Vector3 way, IReadOnlyList<SceneObject> onlookers)
    {
        var ship = boat.Object;
        var deck = new SceneObject("Deck") { Components = { new ClipPlayer() } };
        ship.Add(deck);
        boat.Enabled = false;
        var parts = MeshPieces.Split(boat.Mesh, static body => body.Min.Y > 0.9f && body.Size.X > 1.8f && body.Size.Y > 1.5f ? Sail
            : body.Min.Y > 3 && body.Size.X is > 0.7f and < 1.2f ? Pennant : Hull);
        var hull = deck.Prop(parts[0], isShown: true);
        var sail = deck.Prop(parts[1].From(parts[1].Foot + new Vector3(0, parts[1].Mesh.Bounds.Size.Y, 0)));
        var pennant = deck.Prop(parts[2].From(parts[2].Foot - new Vector3(parts[2].Mesh.Bounds.Size.X / 2, 0, 0)));
        var show = new Sequence().EndWith(ship);
        for (var i = 0; i < squad.Count; i++)
        {
            var one = squad[i];
            var seat = new Vector3(i % 2 * 0.7f - 0.35f, 0.36f, 1.15f - i * 0.68f - (i > 1 ? 0.25f : 0));
            show.CallAt(i * 0.14, () => Board(one, deck, seat, () =>
            {
                deck.Do(MachineClips.Dip);
                MomentEffects.HullSplash.Show(ship.Transform.Position);
            }));
        }

        var at = squad.Count * 0.14 + 0.4;
        return show.CallAt(at, () => sail.Do(Verbs.Unroll))
            .CallAt(at + 0.25, () => pennant.Do(Verbs.Unfurl))
            .CallAt(at + 0.4, () =>
            {
                deck.Do(MachineClips.CastOff);
                foreach (var person in onlookers)
                    person.Get<StateAnimator>()!.SetBool("waving", true);
            })
            .CallAt(at + 0.7, () =>
            {
                MomentEffects.HullSplash.Show(ship.Transform.Position, 1.2f);
                foreach (var side in (int[])[-1, 1])
                {
                    deck.Add(new SceneObject("Wake")
                    {
                        Transform = { LocalPosition = new Vector3(side * 0.85f, 0.1f, -1.5f) },
                        Components = { new Trail { Seconds = 1.1f, Width = 0.55f, Color = Color.White.WithAlpha(0.75f), EndColor = Color.White.WithAlpha(0) } },
                    });
                }
            })
            .Insert(at + 0.35, Sailing(ship.Transform, way));
    }

    /// <summary>A little back, then along a curve, always bow first.</summary>
    private static Sequence Sailing(Transform ship, Vector3 way)
    {
        var (start, forward) = (ship.Position, ship.Forward);
        var bend = start + forward * 5;
        return new Sequence()
            .Append(ship.MoveTo(start - forward * 0.55f, 0.4f).Eased(Ease.InOutSine))
            .Append(Change.Value(0f, 1f, 2.3f, part =>
            {
                ship.Position = Vector3.Lerp(Vector3.Lerp(start - forward * 0.55f, bend, part), Vector3.Lerp(bend, way, part), part);
                ship.Forward = Vector3.Lerp(forward, Vector3.Normalize(way - bend), MathF.Min(1, part * 1.4f)) with { Y = 0 };
            }).Eased(Ease.InQuad));
    }

    private static void Board(SceneObject one, SceneObject deck, Vector3 seat, Action landed)
    {
        one.SetParent(deck, keepWorldPlace: true);
        one.Transform.FlyTo(() => deck.Transform.TransformPoint(seat), 1.5f, 0.4f, 1, Ease.Linear).OnComplete(() =>
        {
            one.Transform.LocalPosition = seat;
            landed();
        });
        one.Transform.TurnTo(Vector3.Zero, 0.4f);
    }
}
