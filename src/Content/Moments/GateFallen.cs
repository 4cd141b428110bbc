using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Models;
using Engine.Composition;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Game.Battle;
using Game.Entities;

namespace Content.Moments;

/// <summary>
/// When an island is won the gate of its keep falls out of its frame: one sees from afar that nobody holds it any more.
/// </summary>
/// <param name="keep">Its front is along Z.</param>
public sealed class GateFallen(MeshRenderer keep) : InjectedSceneComponent
{
    /// <summary>Seconds in which those on the walls leap off.</summary>
    private const double GuardsFirst = 0.3;

    /// <summary>Of the gate for which the doorway is made.</summary>
    private static readonly Vector2 DoorwaySize = new(1.84f, 1.95f);

    private static Mesh Doorway => field ??= Shapes.Card(Parts.Arch(0.95f, 2)).Paint(Color.Hex("#5A3A4E"), Palette.Ink)
        .ToMesh("Doorway", Finish.Bright);

    public void Construct(SignalBus signals) => signals.Subscribe<SignalBattleComplete>(signal =>
    {
        if (signal.IsWin)
            Play(keep);
    }).EndWith(this);

    public static void Play(MeshRenderer keep)
    {
        if (KeepPieces.Unhinge(keep.Mesh) is not (var open, { } piece))
            return;
        var foot = keep.Transform.TransformPoint(piece.Foot);
        var gate = keep.Object.Prop(piece);
        new Moment(keep.Object)
            .At(GuardsFirst).Show(MomentEffects.Trickle, foot, 1.6f).Sound("KeepTrembles")
            .In(0.3).Call(() =>
            {
                keep.Mesh = open;
                LeaveDoorway(keep, piece);
            })
            .Do(gate, Verbs.Slam).Show(MomentEffects.GateBurst, foot).Quake(0.2f, 0.4f).Sound("GateBursts")
            .In(0.43).Show(MomentEffects.Thud, keep.Transform.TransformPoint(piece.Foot + Vector3.UnitZ));
    }

    /// <summary>A dark hole, as wide and high as the gate was.</summary>
    private static void LeaveDoorway(MeshRenderer keep, MeshPiece gate)
    {
        var (size, back) = (gate.Mesh.Bounds.Size, gate.Foot.Z + gate.Mesh.Bounds.Min.Z);
        keep.Object.Prop(Doorway, new Vector3(0, 0, back - 0.01f)).Shown().Transform.LocalScale =
            new Vector3(size.X / DoorwaySize.X, size.Y / DoorwaySize.Y, 1);
    }
}
