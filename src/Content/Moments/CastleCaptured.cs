using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Units;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Effects;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>
/// The gate bursts, their banner goes down and ours goes up, and tower by tower the keep takes our colours. Then the sky
/// clears, and stars come.
/// </summary>
public sealed class CastleCaptured
{
    /// <summary>Of the gate for which the doorway is made.</summary>
    private static readonly Vector2 DoorwaySize = new(1.84f, 1.95f);

    private static readonly Color Fresh = Color.Hex("#FFD27A").WithAlpha(0.3f);

    /// <summary>The hero before the keep, and above him our flag. Below his feet is room for the result.</summary>
    private static readonly Portrait Picture = new(Pitch: 20, FieldOfView: 36, FeetAt: -0.4f, TipAt: 0.93f);

    private readonly Dictionary<KeepPart, SceneObject> _parts = [];
    private readonly SceneObject _keep;
    private readonly SceneObject _stage;
    private readonly Moment _moment;

    /// <summary>Where the banners stand: over the gate, and over a roof that covers it.</summary>
    private readonly Vector3 _top = new(0, 3.1f, 2.5f);

    private readonly float _bannerSize;

    private CastleCaptured(MeshRenderer keep)
    {
        _keep = keep.Object;
        _stage = _keep.Add(new SceneObject("Capture") { Components = { new ClipPlayer() } });
        _moment = new Moment(_keep);
        while (keep.Mesh.Blocks(_top, 10 * Vector3.UnitY))
            _top.Y += 0.3f;
        // High up it shows well enough, and the camera can stay nearer.
        _bannerSize = _top.Y > 4.5f ? 0.85f : 1.2f;
        keep.Enabled = false;
        foreach (var (part, piece) in KeepPieces.Of(keep.Mesh))
        {
            _parts[part] = _stage.Prop(piece).Shown();
            if (part == KeepPart.Gate)
                LeaveDoorway(piece);
        }
    }

    /// <summary>Behind a gate that is gone.</summary>
    private static Mesh Doorway => field ??= Shapes.Card(Parts.Arch(0.95f, 2)).Paint(Color.Hex("#5A3A4E"), Palette.Ink)
        .ToMesh("Doorway", Finish.Bright);

    /// <param name="keep">Its front is along Z.</param>
    /// <param name="sky">Over the island until now.</param>
    /// <param name="standards">Their banners beside the way; ours take their places.</param>
    public static void Play(MeshRenderer keep, Weather sky, IReadOnlyList<SceneObject> squad,
        IReadOnlyList<SceneObject> standards, int stars = 3)
    {
        var capture = new CastleCaptured(keep);
        capture.BreakGate();
        capture.ChangeBanner();
        KeepPart[] inTurn = [KeepPart.FrontLeft, KeepPart.FrontRight, KeepPart.BackLeft, KeepPart.BackRight, KeepPart.Roof];
        for (var i = 0; i < inTurn.Length; i++)
            capture.Claim(inTurn[i], 1.15 + i * 0.16, i);
        capture.Claim(KeepPart.Walls, 1.95, 4);
        capture.BringTreasure();
        capture.Celebrate(sky);
        foreach (var man in squad)
        {
            if (man.Get<LooksAtPlayer>() is null)
                man.Add(new LooksAtPlayer());
        }

        capture._moment.At(0.5).React(squad, "marvel", 0.05).At(1.9).React(squad, "victory", 0.07);
        for (var i = 0; i < standards.Count; i++)
            capture.ChangeStandard(standards[i], 1.2 + i * 0.1);
        for (var i = 0; i < stars; i++)
            capture.GiveStar(i);
    }

    private void BreakGate() => _moment
        .At(0).Call(() => Look()).Do(_stage, Verbs.Shake)
            .Show(MomentEffects.Trickle, At(0, 0.2f, 3), 1.6f).Sound("KeepTrembles")
        .At(0.38).Do(_stage, Verbs.Release).Show(MomentEffects.GateBurst, At(0, 0.2f, 4)).Quake(0.3f, 0.45f).Sound("GateBursts")
            .Call(() => Throw(KeepPart.Gate, new Vector3(0.6f, 5, 5.5f), new Vector3(-420, 60, 40)))
            .Call(() => Throw(KeepPart.Skull, new Vector3(-1.4f, 7.5f, 4), new Vector3(-300, 0, 220)));

    /// <summary>To the end: from here the way leads home.</summary>
    private void Look()
    {
        // Where a camera of its own shows the place already, that one stays.
        if (_keep.Stage.Loop.Module<CameraDirector>().Live is { Priority: > 0 })
            return;
        _keep.Scene!.Add(new SceneObject("Victory camera")
        {
            Transform =
            {
                LocalRotation = Rotations.Euler(Picture.Pitch, 0, 0),
                LocalPosition = Picture.StandFor(At(0, 0, 7), At(0, _top.Y + Banners.Height * _bannerSize, _top.Z)),
            },
            Components = { new VirtualCamera { FieldOfView = Picture.FieldOfView, Priority = 50 } },
        });
    }

    /// <summary>It leaps, and what was crimson is blue when it lands.</summary>
    private void Claim(KeepPart part, double at, int note)
    {
        if (!_parts.TryGetValue(part, out var claimed))
            return;
        var look = claimed.Get<MeshRenderer>()!;
        var ours = look.Mesh.Painted(InOurColours);
        _moment.At(at).Do(claimed, part == KeepPart.Walls ? Verbs.Puff : Verbs.Hop)
            .In(0.16).Call(() => look.Mesh = ours).Call(() => claimed.Shine(Fresh, 0.6f))
            .In(0.16).Note("Drum", note).Quake(0.1f, 0.2f).Show(MomentEffects.SmallThud, claimed.Transform.Position, 2.5f);
    }

    /// <summary>Crimson is how one knows the raiders. Wood, which is more yellow, stays as it is.</summary>
    private static Color InOurColours(Color colour, Vector3 normal)
    {
        var crimson = Blend.Smooth(0.12f, 0.22f,
            colour.R - MathF.Max(colour.G, colour.B) - MathF.Max(0, colour.G - colour.B));
        return Color.Lerp(colour, Palette.Blue.Shade(0.35f + 0.85f * colour.R), crimson) with { A = colour.A };
    }

    /// <summary>What they had robbed, on both sides of the broken gate.</summary>
    private void BringTreasure()
    {
        foreach (var (x, size, at) in (ReadOnlySpan<(float, float, double)>)[(1.9f, 0.95f, 1.55), (-1.9f, 0.8f, 1.7)])
        {
            var heap = _stage.Prop(Regalia.Heap, new Vector3(x, 0.1f, 4.7f), 30 * x, size);
            heap.Get<MeshRenderer>()!.Material = new Material { OwnLight = 0.1f };
            _moment.At(at).Do(heap, Verbs.Pop)
                .Show(MomentEffects.StarBorn, heap.Transform.Position + new Vector3(0, 0.6f, 0), 0.7f);
        }
    }

    private void ChangeBanner()
    {
        var theirs = Banners.Raise(_stage, Banners.TheirCloth, _top, _bannerSize).Shown();
        theirs.Find(Banners.Cloth)!.Active = true;
        var ours = Banners.Raise(_stage, Banners.OurCloth, _top, _bannerSize);
        // A bare pole looks like a cross on a grave: it comes with its cloth.
        ours.Find(Banners.Cloth)!.Active = true;
        _moment.At(0.5).Dismiss(theirs, Verbs.Sink)
            .At(0.85).Do(ours, Verbs.Rise).Show(MomentEffects.SmallThud, _keep.Transform.TransformPoint(_top), 1.5f)
                .Sound("ClothUnrolls");
    }

    /// <summary>Rain ends, the light turns friendly, and paper flies on both sides of the keep.</summary>
    private void Celebrate(Weather sky)
    {
        var (daylight, clear) = (_keep.Stage.Loop.Module<Daylight>(), sky.Tinted(Weather.MorningAtHome, 0.45f));
        // To the end of the show, and on behind the result.
        for (var i = 0; i < 4; i++)
        {
            _moment.At(2.1 + i * 1.7).Show(MomentEffects.Celebration, At(-3.4f, 2.5f, 3.4f), 1.4f)
                .Show(MomentEffects.Celebration, At(3.4f, 2.5f, 3.4f), 1.4f);
        }

        for (var i = 0; i < 16; i++)
        {
            _moment.At(2.2 + i * 0.45).Show(MomentEffects.Firework, At((i * 2 % 5 - 2) * 3, 8 + i % 2 * 1.6f, -2));
            if (i < 5)
                _moment.Sound("TownHallFireWork");
        }

        _moment.At(0.9).Call(() =>
            {
                foreach (var rain in _keep.Scene!.Roots.Where(static thing => thing.Name == Lights.RainName))
                    rain.Get<ParticleEmitter>()!.Stop();
                Change.Value(0f, 1f, 1.2f, share => sky.Blend(clear, share, daylight, [])).EndWith(_keep);
            })
            .At(2.1).Sound("LevelComplete");
    }

    private void ChangeStandard(SceneObject theirs, double at)
    {
        theirs.Add(new ClipPlayer { Speed = 1.7f });
        var place = _stage.Transform.InverseTransformPoint(theirs.Transform.Position);
        var ours = Banners.Raise(_stage, Banners.OurCloth, place, 0.95f);
        ours.Find(Banners.Cloth)!.Active = true;
        _moment.At(at).Dismiss(theirs, Verbs.Sink).In(0.4).Do(ours, Verbs.Rise);
    }

    private void GiveStar(int number)
    {
        var star = _stage.Prop(Goods.StarBadge, new Vector3(2.4f * (1 - number), number == 1 ? 4 : 3.4f, 4.4f), size: 3);
        // Turned up to the camera.
        star.Transform.LocalEulerAngles = new Vector3(-Picture.Pitch, 0, 0);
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
        _stage.Prop(Doorway, new Vector3(0, 0, back - 0.01f)).Shown().Transform.LocalScale =
            new Vector3(size.X / DoorwaySize.X, size.Y / DoorwaySize.Y, 1);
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
}
