using Content.Clips;
using Content.Effects;
using Content.Models;
using Game.Units;

namespace Content.Moments;

/// <summary>Shows how the hero and his squad break down the gate of a castle.</summary>
public static class GateFallen
{
    /// <summary>Time until the entrance is free, in seconds.</summary>
    public const float Seconds = 1.5f;

    /// <summary>Seconds between two blows.</summary>
    private const double BlowInterval = 0.55;

    /// <summary>Seconds from the start of a blow until it lands.</summary>
    private const double HitDelay = 0.28;

    /// <summary>Size of the gate for which the mesh of the doorway is made.</summary>
    private static readonly Vector2 DoorwaySize = new(1.84f, 1.95f);

    private static Mesh Doorway => field ??= Shapes.Card(Parts.Arch(0.95f, 2)).Paint(Color.Hex("#5A3A4E"), Palette.Ink)
        .ToMesh("Doorway", Finish.Bright);

    /// <param name="keep">Its front faces Z.</param>
    /// <param name="squad">The bodies of the units in front of it.</param>
    /// <param name="enter">Called when the entrance is free.</param>
    public static void Play(MeshRenderer keep, IReadOnlyList<SceneObject> squad, Action enter)
    {
        if (KeepPieces.SeparateGate(keep.Mesh) is not (var open, { } piece))
        {
            enter();
            return;
        }

        var foot = keep.Transform.TransformPoint(piece.Foot);
        var gate = keep.Object.AddProp(piece);
        foreach (var unit in squad.Select(static body => body.GetInParents<CharacterView>()).OfType<CharacterView>())
            Turning.Towards(unit.Transform, foot - unit.Transform.Position, 1);

        new Moment(keep.Object)
            .React(squad, UnitAnimations.Attack)
            .In(HitDelay).Show(MomentEffects.Trickle, foot, 1.6f).Sound("KeepTrembles")
            .At(BlowInterval).React(squad, UnitAnimations.Attack)
            .In(HitDelay).Call(() =>
            {
                keep.Mesh = open;
                LeaveDoorway(keep, piece);
            })
            .Play(gate, ObjectClips.Slam).Show(MomentEffects.GateBurst, foot).Quake(0.2f, 0.4f).Sound("GateBursts")
            .In(0.43).Show(MomentEffects.Thud, keep.Transform.TransformPoint(piece.Foot + Vector3.UnitZ))
            .At(Seconds).Call(enter);
    }

    /// <summary>Leaves a dark doorway that is as wide and high as the gate was.</summary>
    private static void LeaveDoorway(MeshRenderer keep, MeshPiece gate)
    {
        var size = gate.Mesh.Bounds.Size;
        var back = gate.Foot.Z + gate.Mesh.Bounds.Min.Z;
        var doorway = keep.Object.AddProp(Doorway, new Vector3(0, 0, back - 0.01f)).MakeVisible();
        doorway.Transform.LocalScale = new Vector3(size.X / DoorwaySize.X, size.Y / DoorwaySize.Y, 1);
    }
}
