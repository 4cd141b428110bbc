using Content.Clips;
using Content.Effects;
using Content.Models;
using Game.Units;

namespace Content.Moments;

/// <summary>The hero and his men storm a keep: their blows break the gate out of its frame.</summary>
public static class GateFallen
{
    /// <summary>Until the way in is free.</summary>
    public const float Seconds = 1.5f;

    /// <summary>Seconds from one blow to the next, and until it lands.</summary>
    private const double Blow = 0.55, Landing = 0.28;

    /// <summary>Of the gate for which the doorway is made.</summary>
    private static readonly Vector2 DoorwaySize = new(1.84f, 1.95f);

    private static Mesh Doorway => field ??= Shapes.Card(Parts.Arch(0.95f, 2)).Paint(Color.Hex("#5A3A4E"), Palette.Ink)
        .ToMesh("Doorway", Finish.Bright);

    /// <param name="keep">Its front is along Z.</param>
    /// <param name="squad">The bodies of those who stand before it.</param>
    /// <param name="enter">They can go in.</param>
    public static void Play(MeshRenderer keep, IReadOnlyList<SceneObject> squad, Action enter)
    {
        if (KeepPieces.Unhinge(keep.Mesh) is not (var open, { } piece))
        {
            enter();
            return;
        }

        var foot = keep.Transform.TransformPoint(piece.Foot);
        var gate = keep.Object.Prop(piece);
        foreach (var unit in squad.Select(static body => body.GetInParents<CharacterView>()).OfType<CharacterView>())
            Turning.Towards(unit.Transform, foot - unit.Transform.Position, 1);
        new Moment(keep.Object)
            .React(squad, "attack")
            .In(Landing).Show(MomentEffects.Trickle, foot, 1.6f).Sound("KeepTrembles")
            .At(Blow).React(squad, "attack")
            .In(Landing).Call(() =>
            {
                keep.Mesh = open;
                LeaveDoorway(keep, piece);
            })
            .Do(gate, Verbs.Slam).Show(MomentEffects.GateBurst, foot).Quake(0.2f, 0.4f).Sound("GateBursts")
            .In(0.43).Show(MomentEffects.Thud, keep.Transform.TransformPoint(piece.Foot + Vector3.UnitZ))
            .At(Seconds).Call(enter);
    }

    /// <summary>A dark hole, as wide and high as the gate was.</summary>
    private static void LeaveDoorway(MeshRenderer keep, MeshPiece gate)
    {
        var (size, back) = (gate.Mesh.Bounds.Size, gate.Foot.Z + gate.Mesh.Bounds.Min.Z);
        keep.Object.Prop(Doorway, new Vector3(0, 0, back - 0.01f)).Shown().Transform.LocalScale =
            new Vector3(size.X / DoorwaySize.X, size.Y / DoorwaySize.Y, 1);
    }
}
