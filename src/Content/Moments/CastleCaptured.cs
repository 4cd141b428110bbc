using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Models.Landmarks;
using Engine.Animation;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>
/// The gate bursts, the towers fall one after the other, their banner goes down, ours goes up, and stars come. A keep that
/// lacks one of these parts falls with what it has.
/// </summary>
public sealed class CastleCaptured
{
    /// <summary>Where the banners stand, over the gate.</summary>
    private static readonly Vector3 Top = new(0, 3.1f, 2.5f);

    /// <summary>The play camera still sees its tip when the hero stands before the gate.</summary>
    private const float BannerSize = 1.1f;

    /// <summary>However the hero was seen before: keep, flag and gold fill the picture.</summary>
    private static readonly Vector3 ToCamera = new(0, 3.6f, 15.4f);

    private readonly Dictionary<KeepPart, SceneObject> _parts = [];
    private readonly Dictionary<KeepPart, SceneObject> _stumps = [];
    private readonly SceneObject _keep;
    private readonly SceneObject _stage;
    private readonly Moment _moment;
    private readonly Ruins _ruins;

    private CastleCaptured(MeshRenderer keep, Ruins ruins)
    {
        _ruins = ruins;
        _keep = keep.Object;
        _stage = _keep.Add(new SceneObject("Capture") { Components = { new ClipPlayer() } });
        _moment = new Moment(_keep);
        keep.Enabled = false;
        foreach (var (part, piece) in KeepPieces.Of(keep.Mesh))
        {
            _parts[part] = _stage.PropFacing(piece, Heading(part)).Shown();
            if (part == KeepPart.Gate)
                LeaveDoorway(piece);
            // Huts and posts leave nothing where they stood.
            else if (part >= KeepPart.FrontLeft && piece is { Foot.Y: < 0.5f, Mesh.Bounds.Size.Y: > 2.5f })
            {
                _stumps[part] = _stage.Prop(ruins.Stump, piece.Foot with { Y = 0.3f }, (int)part * 50,
                    part < KeepPart.BackLeft ? 1 : 0.86f);
            }
        }
    }

    /// <param name="keep">Its front is along Z.</param>
    /// <param name="standards">Their banners beside the way; ours take their places.</param>
    public static void Play(MeshRenderer keep, Ruins ruins, IReadOnlyList<SceneObject> squad,
        IReadOnlyList<SceneObject> standards, int stars = 3)
    {
        var capture = new CastleCaptured(keep, ruins);
        capture.BreakGate();
        capture.Topple(KeepPart.FrontLeft, 0.62);
        capture.Topple(KeepPart.FrontRight, 0.84);
        capture.Topple(KeepPart.BackLeft, 1.02);
        capture.Topple(KeepPart.BackRight, 1.12);
        capture.BreakRoof();
        capture.ChangeBanner();
        capture.BringTreasure();
        capture._moment.At(0.8).React(squad, "marvel", 0.05).At(2.25).React(squad, "victory", 0.07);
        for (var i = 0; i < standards.Count; i++)
            capture.ChangeStandard(standards[i], 2.34 + i * 0.1);
        for (var i = 0; i < stars; i++)
            capture.GiveStar(i);
    }

    private void BreakGate() => _moment
        .At(0).Call(() => _keep.LookFrom(At(0, 2.1f, 2.4f), _keep.Transform.TransformDirection(ToCamera), 3.5f)).Do(_stage, Verbs.Shake)
            .Show(MomentEffects.Trickle, At(0, 0.2f, 3), 1.6f).Sound("KeepTrembles")
        .At(0.38).Do(_stage, Verbs.Release).Show(MomentEffects.GateBurst, At(0, 0.2f, 4)).Quake(0.3f, 0.45f).Sound("GateBursts")
            .Call(() => Throw(KeepPart.Gate, new Vector3(0.6f, 5, 5.5f), new Vector3(-420, 60, 40)))
            .Call(() => Throw(KeepPart.Skull, new Vector3(-1.4f, 7.5f, 4), new Vector3(-300, 0, 220)));

    private void Topple(KeepPart part, double at)
    {
        if (!_parts.TryGetValue(part, out var tower))
            return;
        var (foot, way) = (tower.Transform.Position, tower.Transform.Forward);
        var heap = _stage.Prop(_ruins.Heap, tower.Transform.LocalPosition, (int)part * 70);
        // Some stand on a deck or on a roof: it falls from there.
        heap.Transform.Position = (foot + way * 2.6f) with { Y = _keep.Transform.Position.Y };
        _moment
            .At(at).Call(() => _stumps.GetValueOrDefault(part)?.Shown()).Do(tower, Verbs.Topple)
                .Show(MomentEffects.SmallThud, foot, 2.5f)
            .In(0.63).Show(_ruins.Crash, foot + way * 2.8f).Quake(0.2f).Note("TowerFalls", part - KeepPart.FrontLeft)
            .In(0.09).Call(() => tower.Dissolve()).Do(heap, Verbs.Pop);
    }

    private void BreakRoof()
    {
        _moment.At(1.24).Show(_ruins.Crash, At(0, 3, 0), 1.2f).Quake(0.25f, 0.35f).Sound("BuildingFall")
            .Show(MomentEffects.Smoulder, At(-1.6f, 3, -1)).Show(MomentEffects.Smoulder, At(1.9f, 3, -1.6f), 0.8f);
        if (_parts.TryGetValue(KeepPart.Roof, out var roof))
            _moment.Dismiss(roof, Verbs.Sink);
        _moment.At(1.5).Do(_stage.Prop(_ruins.Heap, new Vector3(-1.5f, 2.6f, -0.7f), 40), Verbs.Pop)
            .Do(_stage.Prop(_ruins.Heap, new Vector3(1.3f, 2.6f, -0.2f), 200), Verbs.Pop);
    }

    /// <summary>What they had robbed, on both sides of the broken gate.</summary>
    private void BringTreasure()
    {
        foreach (var (x, size, at) in (ReadOnlySpan<(float, float, double)>)[(1.9f, 0.95f, 1.55), (-1.9f, 0.8f, 1.7)])
        {
            var heap = _stage.Prop(Regalia.Heap, new Vector3(x, 0.1f, 4.7f), 30 * x, size);
            heap.Get<MeshRenderer>()!.Material = new Material { OwnLight = 0.1f };
            _moment.At(at).Do(heap, Verbs.Pop).Show(MomentEffects.StarBorn, heap.Transform.Position + new Vector3(0, 0.6f, 0), 0.7f);
        }
    }

    private void ChangeBanner()
    {
        var theirs = Banners.Raise(_stage, Banners.TheirCloth, Top, BannerSize).Shown();
        theirs.Find(Banners.Cloth)!.Active = true;
        var ours = Banners.Raise(_stage, Banners.OurCloth, Top, BannerSize);
        _moment
            .At(1.3).Dismiss(theirs, Verbs.Sink)
            .At(1.9).Do(ours, Verbs.Rise).Show(MomentEffects.SmallThud, _keep.Transform.TransformPoint(Top), 1.5f)
            .At(2.12).Do(ours.Find(Banners.Cloth)!, Verbs.Unroll).Sound("ClothUnrolls")
            .At(2.3).Show(MomentEffects.LightRing, At(0, 3.2f, 2.5f), 1.3f).Sound("LevelComplete")
                .Show(MomentEffects.Celebration, At(-3, 2.5f, 3.4f), 1.2f).Show(MomentEffects.Celebration, At(3, 2.5f, 3.4f), 1.2f);
    }

    private void ChangeStandard(SceneObject theirs, double at)
    {
        theirs.Add(new ClipPlayer { Speed = 1.7f });
        var place = _stage.Transform.InverseTransformPoint(theirs.Transform.Position);
        var ours = Banners.Raise(_stage, Banners.OurCloth, place, 0.95f);
        _moment.At(at).Dismiss(theirs, Verbs.Sink).In(0.4).Do(ours, Verbs.Rise)
            .In(0.18).Do(ours.Find(Banners.Cloth)!, Verbs.Unroll);
    }

    private void GiveStar(int number)
    {
        var star = _stage.Prop(Goods.StarBadge, new Vector3(2.4f * (1 - number), number == 1 ? 4 : 3.4f, 4.4f), size: 3);
        // Turned up to the play camera.
        star.Transform.LocalEulerAngles = new Vector3(-48, 0, 0);
        // As golden at dusk as at noon.
        star.Get<MeshRenderer>()!.Material = new Material { OwnLight = 0.75f };
        _moment.At(2.5 + number * 0.16).Do(star, Verbs.Pop).Note("Star", number)
            .Show(MomentEffects.StarBorn, star.Transform.Position + new Vector3(0, 0.5f, 0))
            // The result shows them too.
            .At(3.35 + number * 0.05).Dismiss(star, Verbs.Vanish);
    }

    /// <summary>The dark hole behind the gate, as wide and high as the gate was.</summary>
    private void LeaveDoorway(MeshPiece gate)
    {
        var (size, back) = (gate.Mesh.Bounds.Size, gate.Foot.Z + gate.Mesh.Bounds.Min.Z);
        _stage.Prop(Ruins.Doorway, new Vector3(0, 0, back - 0.01f)).Shown().Transform.LocalScale =
            new Vector3(size.X / Ruins.DoorwaySize.X, size.Y / Ruins.DoorwaySize.Y, 1);
    }

    private void Throw(KeepPart part, Vector3 speed, Vector3 spin)
    {
        if (_parts.TryGetValue(part, out var thrown))
        {
            thrown.Transform.Fling(_keep.Transform.TransformDirection(speed), _keep.Transform.TransformDirection(spin),
                _keep.Transform.Position.Y + 0.2f);
        }
    }

    private Vector3 At(float x, float y, float z) => _keep.Transform.TransformPoint(new Vector3(x, y, z));

    /// <summary>Towers fall away from the walls, those at the back behind them.</summary>
    private static float Heading(KeepPart part) => part switch
    {
        KeepPart.FrontLeft => -62,
        KeepPart.FrontRight => 62,
        KeepPart.BackLeft => -120,
        KeepPart.BackRight => 120,
        _ => 0,
    };
}
