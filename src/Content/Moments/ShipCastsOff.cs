using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Models.Ships;
using Content.Units;

namespace Content.Moments;

/// <summary>
/// Shows a departure: the squad jumps aboard with raised arms, the sail unrolls, and the boat draws back and sails away
/// with a wake behind it.
/// </summary>
public static class ShipCastsOff
{
    /// <summary>Seconds between the jumps of two people.</summary>
    private const double JumpInterval = 0.14;

    /// <summary>Positions on the deck. The first one is at the bow, the others are behind the sail.</summary>
    private static readonly Vector3[] Seats =
        [new(0, 0, 2.1f), new(0.45f, 0, -0.9f), new(-0.45f, 0, -0.9f), new(0.4f, 0, -1.9f), new(-0.4f, 0, -1.9f)];

    /// <param name="boat">The moored boat, with its sail rolled up.</param>
    /// <param name="squad">At most five, one for each seat.</param>
    /// <param name="destination">Destination in world space.</param>
    /// <returns>Seconds until the boat is well on its way.</returns>
    public static double Play(MeshRenderer boat, IReadOnlyList<SceneObject> squad, Vector3 destination,
        IReadOnlyList<SceneObject> onlookers)
    {
        var ship = boat.Object;
        var deck = ship.Add(new SceneObject("Deck") { Components = { new ClipPlayer() } });
        boat.Enabled = false;

        var (withoutSail, sail) = MeshPieces.Take(Fleet.Outbound, ModelPieces.Sail);
        var (hull, pennant) = MeshPieces.Take(withoutSail, ModelPieces.Pennant);
        deck.AddProp(hull, Vector3.Zero).MakeVisible();
        var rolledSail = deck.AddProp(MeshPieces.Take(boat.Mesh, ModelPieces.Sail).Piece!).MakeVisible();

        var moment = new Moment(ship);
        for (var i = 0; i < squad.Count; i++)
        {
            var person = squad[i];
            var seat = Seats[i] with { Y = Fleet.DeckHeight + 0.05f };
            moment.At(i * JumpInterval).Call(() => JumpAboard(person, deck, seat, () =>
            {
                deck.Play(MachineClips.Dip);
                deck.PlaySound("StepsAboard");
                MomentEffects.HullSplash.Show(ship.Transform.Position);
            }));
        }

        // The sail hangs from its upper edge, and the pennant from its side.
        var unrolledSail = deck.AddProp(sail!.From(sail.Foot + new Vector3(0, sail.Mesh.Bounds.Size.Y, 0)));
        var unfurledPennant = deck.AddProp(pennant!.From(pennant.Foot - new Vector3(pennant.Mesh.Bounds.Size.X / 2, 0, 0)));
        moment.At(squad.Count * JumpInterval + 0.4).Call(() => rolledSail.Active = false)
            .Play(unrolledSail, ObjectClips.Unroll).Sound("ClothUnrolls")
            .In(0.25).Play(unfurledPennant, ObjectClips.Unfurl)
            .In(0.1).Call(() => SailOff(ship.Transform, destination))
            .In(0.05).Play(deck, MachineClips.CastOff)
                .Call(() => LetWave(onlookers))
            .In(0.3).Call(() => MomentEffects.HullSplash.Show(ship.Transform.Position, 1.2f)).Sound("Splash")
                .Call(() => LeaveWake(deck));
        return moment.Now + 1.6;
    }

    private static void LetWave(IReadOnlyList<SceneObject> people)
    {
        foreach (var person in people)
            person.Get<StateAnimator>()?.SetBool(FigureAnimator.Waving, true);
    }

    /// <summary>Moves the boat back a little and then along a curve, always with the bow first.</summary>
    private static void SailOff(Transform ship, Vector3 destination)
    {
        var forward = ship.Forward;
        var back = ship.Position - ship.Forward * 0.55f;
        var turningPoint = ship.Position + forward * 5;
        var direction = Vector3.Normalize(destination - turningPoint);
        new Sequence().EndWith(ship.Object)
            .Append(ship.MoveTo(back, 0.4f).Eased(Ease.InOutSine))
            .Append(Change.Value(0f, 1f, 2.3f, progress =>
            {
                ship.Position = Vector3.Lerp(Vector3.Lerp(back, turningPoint, progress),
                    Vector3.Lerp(turningPoint, destination, progress), progress);
                ship.Forward = Vector3.Lerp(forward, direction, MathF.Min(1, progress * 1.4f)) with { Y = 0 };
            }).Eased(Ease.InQuad));
    }

    private static void LeaveWake(SceneObject deck)
    {
        foreach (var side in (int[])[-1, 1])
        {
            deck.Add(new SceneObject("Wake")
            {
                Transform = { LocalPosition = new Vector3(side * 0.85f, 0.1f, -1.5f) },
                Components =
                {
                    new Trail
                    {
                        Seconds = 1.6f,
                        Width = 0.4f,
                        EndWidth = 1.3f,
                        Softness = 1,
                        Color = Color.White.WithAlpha(0.75f),
                        EndColor = Color.White.WithAlpha(0),
                    },
                },
            });
        }
    }

    private static void JumpAboard(SceneObject person, SceneObject deck, Vector3 seat, Action onLanded)
    {
        // A barracks that has just been upgraded replaces its soldiers.
        if (!person.Exists())
            return;

        person.SetParent(deck, keepWorldPlace: true);
        var animator = person.Get<StateAnimator>();
        animator?.SetBool(FigureAnimator.Waving, true);
        person.Transform.FlyTo(() => deck.Transform.TransformPoint(seat), 1.5f, 0.4f).OnComplete(() =>
        {
            animator?.SetBool(FigureAnimator.Waving, false);
            person.Transform.LocalPosition = seat;
            onLanded();
        });
        person.Transform.TurnTo(Vector3.Zero, 0.4f);
    }
}
