using Content.Clips;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Units;

namespace Content.Moments;

/// <summary>
/// The picture changes: the keep is ours, the hero stands before it with his men. Tower by tower it leaps for joy, the sky
/// clears, and stars come.
/// </summary>
public sealed class CastleCaptured
{
    /// <summary>Seconds in which the hero sets his foot on the threshold.</summary>
    private const double Entry = 0.3;

    /// <summary>How far the weather of an island gives way to a bright day.</summary>
    private const float Clearing = 0.8f;

    private static readonly Color Fresh = Color.Hex("#FFD27A").WithAlpha(0.3f);

    /// <summary>The hero before the keep, and above him our flag. Below his feet is room for the result.</summary>
    private static readonly Portrait Picture = new(Pitch: 20, FieldOfView: 40, FeetAt: -0.28f, TipAt: 0.98f);

    private readonly Dictionary<KeepPart, SceneObject> _parts = [];
    private readonly SceneObject _keep;
    private readonly SceneObject _stage;
    private readonly Moment _moment;

    /// <summary>Where the banners stand: over the gate, and over a roof that covers it.</summary>
    private readonly Vector3 _top = new(0, 3.1f, 2.5f);

    private readonly float _bannerSize;

    private readonly Vector3 _hero;

    private CastleCaptured(MeshRenderer keep, Vector3 hero)
    {
        _hero = hero;
        _keep = keep.Object;
        _stage = _keep.Add(new SceneObject("Capture"));
        _moment = new Moment(_keep);
        while (keep.Mesh.Blocks(_top, 10 * Vector3.UnitY))
            _top.Y += 0.3f;
        // The lower its tip, the nearer the camera can stay to the men.
        _bannerSize = _top.Y > 4.5f ? 0.7f : 0.85f;
        keep.Enabled = false;
        foreach (var (part, piece) in KeepPieces.Of(keep.Mesh))
            _parts[part] = _stage.Prop(piece).Shown();
    }

    /// <param name="keep">Its front is along Z.</param>
    /// <param name="hero">Where he stands before it.</param>
    /// <param name="sky">Over the island until now.</param>
    /// <param name="standards">Their banners beside the way; ours take their places.</param>
    public static void Play(MeshRenderer keep, Vector3 hero, Weather sky, IReadOnlyList<SceneObject> squad,
        IReadOnlyList<SceneObject> standards, int stars = 3)
    {
        var capture = new CastleCaptured(keep, hero);
        capture.BecomeOurs(squad, standards);
        KeepPart[] inTurn = [KeepPart.FrontLeft, KeepPart.FrontRight, KeepPart.BackLeft, KeepPart.BackRight, KeepPart.Roof];
        for (var i = 0; i < inTurn.Length; i++)
            capture.Leap(inTurn[i], 1.15 + i * 0.16, i);
        capture.BringTreasure();
        capture.Celebrate(sky);
        foreach (var man in squad)
        {
            if (man.Get<LooksAtPlayer>() is null)
                man.Add(new LooksAtPlayer());
        }

        capture._moment.At(1).React(squad, "victory", 0.07);
        for (var i = 0; i < stars; i++)
            capture.GiveStar(i);
    }

    /// <summary>Nobody sees it happen.</summary>
    private void BecomeOurs(IReadOnlyList<SceneObject> squad, IReadOnlyList<SceneObject> standards)
    {
        var outworks = _keep.Scene!.Roots.Select(static thing => thing.Get<MeshRenderer>()).OfType<MeshRenderer>()
            .Where(static look => look.Mesh.Pieces.Contains(ModelPieces.Outwork));
        var ours = _parts.Values.Select(static part => part.Get<MeshRenderer>()!).Concat(outworks)
            .Select(static look => (Look: look, Mesh: look.Mesh.Painted(InOurColours))).ToList();
        _moment.At(Entry).Call(Look).Call(() => _keep.Stage.Loop.Timers.NextFrame(() =>
        {
            _keep.Stage.Loop.Module<CameraDirector>().Cut();
            foreach (var (look, mesh) in ours)
                look.Mesh = mesh;
            foreach (var (part, piece) in _parts)
                piece.Active = part != KeepPart.Skull;
            RaiseOurs(_top, _bannerSize);
            foreach (var theirs in standards)
            {
                theirs.Active = false;
                RaiseOurs(_stage.Transform.InverseTransformPoint(theirs.Transform.Position), 0.95f);
            }

            new GroupPicture(_keep, _hero).Pose(squad);
        }).EndWith(_keep)).Sound("ClothUnrolls");
    }

    private void RaiseOurs(Vector3 place, float size) => _stage.Prop(Banners.Ours, place, size: size).Shown();

    /// <summary>To the end: from here the way leads home.</summary>
    private void Look()
    {
        var eye = Picture.StandFor(_hero, At(0, _top.Y + Banners.Height * _bannerSize, _top.Z));
        _keep.Scene!.Add(new SceneObject("Victory camera")
        {
            Transform = { LocalRotation = Rotations.Euler(Picture.Pitch, 0, 0), LocalPosition = eye },
            Components = { new VirtualCamera { FieldOfView = Picture.FieldOfView, Priority = 50 } },
        });
        // Of steps and racks at its lower edge one would see a half. Boards stay: without them a deck is a hole.
        foreach (var thing in _keep.Scene.Roots.Where(static root => root.GetInChildren<StateAnimator>() is null)
            .SelectMany(static root => root.GetAllInChildren<MeshRenderer>()))
        {
            var (bounds, size) = (thing.Mesh.Bounds, thing.Mesh.Bounds.Size);
            var (length, height) = (MathF.Max(size.X, size.Z), bounds.Max.Y);
            // On a wreck, which reaches down into the sea, nobody stands.
            var longest = bounds.Min.Y < -1 ? 10 : 6;
            if (height is > 0.12f and < 1.7f && length < longest
                && Picture.Cuts(eye, thing.Transform.Position, length / 2, height))
                thing.Enabled = false;
        }
    }

    private void Leap(KeepPart part, double at, int note)
    {
        if (!_parts.TryGetValue(part, out var tower))
            return;
        _moment.At(at).Do(tower, Verbs.Hop)
            .In(0.16).Call(() => tower.Shine(Fresh, 0.6f))
            .In(0.16).Note("Drum", note).Quake(0.1f, 0.2f).Show(MomentEffects.SmallThud, tower.Transform.Position, 2.5f);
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

    /// <summary>
    /// Rain ends, the light turns friendly, and paper rains on the whole keep. Where lamps are lit it doesn't become day.
    /// </summary>
    private void Celebrate(Weather sky)
    {
        var (daylight, fine) = (_keep.Stage.Loop.Module<Daylight>(), new Weather());
        if (sky.Lamps != fine.Lamps)
            fine = Weather.Feast;
        var waters = _keep.Stage.FindAll<WaterSurface>();
        // Still there behind the result.
        _moment.At(1).Show(MomentEffects.PaperRain, At(0, 7, 3));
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
                Change.Value(0f, Clearing, 1.2f, share => sky.Tinted(fine, share).ShineFromThere(daylight, waters))
                    .EndWith(_keep);
            })
            .At(2.1).Sound("LevelComplete");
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

    private Vector3 At(float x, float y, float z) => _keep.Transform.TransformPoint(new Vector3(x, y, z));
}
