using Content.Clips;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Units;
using Game.Units;

namespace Content.Moments;

/// <summary>
/// Celebrates a captured castle. The camera cuts to the hero and his squad in front of it, the towers hop one after the
/// other, the sky clears up, and stars appear.
/// </summary>
public sealed class CastleCaptured
{
    /// <summary>Seconds until the cut, in which the hero reaches the threshold.</summary>
    private const double CutDelay = 0.3;

    /// <summary>How much the weather changes towards a bright day, from 0 to 1.</summary>
    private const float WeatherChange = 0.8f;

    private static readonly Color HighlightColor = Color.Hex("#FFD27A").WithAlpha(0.3f);

    /// <summary>
    /// The hero in front of the castle, with the banner above him. The space below his feet is for the result.
    /// </summary>
    private static readonly CelebrationCamera Camera = new(Pitch: 20, FieldOfView: 40, FeetAt: -0.28f, TipAt: 0.98f);

    /// <summary>World units on each side of the hero in which nothing may hide the squad.</summary>
    private const float SquadHalfWidth = 4;

    /// <summary>Heights from the knees to the top of a helmet.</summary>
    private static readonly float[] BodyHeights = [0.5f, 1, 1.5f, 2];

    private readonly Dictionary<KeepPart, SceneObject> _parts = [];
    private readonly SceneObject _keep;
    private readonly SceneObject _props;
    private readonly Moment _moment;

    /// <summary>Position of the banner: above the gate, and above a roof that covers it.</summary>
    private readonly Vector3 _bannerPosition = new(0, 3.1f, 2.5f);

    private readonly float _bannerSize;

    private readonly Vector3 _heroPosition;

    private CastleCaptured(MeshRenderer keep, Vector3 heroPosition)
    {
        _heroPosition = heroPosition;
        _keep = keep.Object;
        _props = _keep.Add(new SceneObject("Capture"));
        _moment = new Moment(_keep);
        while (keep.Mesh.Blocks(_bannerPosition, 10 * Vector3.UnitY))
            _bannerPosition.Y += 0.3f;

        // The lower the top of the banner is, the closer the camera can be to the squad.
        _bannerSize = _bannerPosition.Y > 4.5f ? 0.7f : 0.85f;
        keep.Enabled = false;
        foreach (var (part, piece) in KeepPieces.Of(keep.Mesh))
            _parts[part] = _props.AddProp(piece).MakeVisible();
    }

    /// <param name="keep">Its front faces Z.</param>
    /// <param name="heroPosition">The position of the hero in front of it.</param>
    /// <param name="weather">The weather of the island so far.</param>
    /// <param name="standards">The enemy's banners beside the path, which are replaced with the player's.</param>
    public static void Play(MeshRenderer keep, Vector3 heroPosition, Weather weather, IReadOnlyList<SceneObject> squad,
        IReadOnlyList<SceneObject> standards, int stars = 3)
    {
        var capture = new CastleCaptured(keep, heroPosition);
        capture.ChangeOwner(squad, standards);
        KeepPart[] towers = [KeepPart.FrontLeft, KeepPart.FrontRight, KeepPart.BackLeft, KeepPart.BackRight, KeepPart.Roof];
        for (var i = 0; i < towers.Length; i++)
            capture.HopTower(towers[i], 1.15 + i * 0.16, i);
        capture.ShowTreasure();
        capture.Celebrate(weather);
        foreach (var soldier in squad)
        {
            if (soldier.Get<LooksAtPlayer>() is null)
                soldier.Add(new LooksAtPlayer());
        }

        capture._moment.At(1).React(squad, UnitAnimations.Victory, spacing: 0.07);
        for (var i = 0; i < stars; i++)
            capture.ShowStar(i);
    }

    /// <summary>Gives the castle the player's colours. The camera cut hides the change.</summary>
    private void ChangeOwner(IReadOnlyList<SceneObject> squad, IReadOnlyList<SceneObject> standards)
    {
        var outworks = _keep.Scene!.Roots.Select(static item => item.Get<MeshRenderer>()).OfType<MeshRenderer>()
            .Where(static renderer => renderer.Mesh.Pieces.Contains(ModelPieces.Outwork));
        var repaintedParts = _parts.Values.Select(static part => part.Get<MeshRenderer>()!).Concat(outworks)
            .Select(static renderer => (Renderer: renderer, Mesh: renderer.Mesh.Painted(ReplaceCrimson))).ToList();
        _moment.At(CutDelay)
            .Call(AddCamera)
            .Call(() => _keep.Stage.Loop.Timers.NextFrame(ShowNewOwner).EndWith(_keep))
            .Sound("ClothUnrolls");

        void ShowNewOwner()
        {
            _keep.Stage.Loop.Module<CameraDirector>().Cut();
            foreach (var (renderer, mesh) in repaintedParts)
                renderer.Mesh = mesh;
            foreach (var (part, piece) in _parts)
                piece.Active = part != KeepPart.Skull;

            RaiseBanner(_bannerPosition, _bannerSize);
            foreach (var standard in standards)
            {
                standard.Active = false;
                RaiseBanner(_props.Transform.InverseTransformPoint(standard.Transform.Position), 0.95f);
            }

            new SquadLineup(_keep, _heroPosition).Pose(squad);
        }
    }

    private void RaiseBanner(Vector3 position, float size) => _props.AddProp(Banners.Ours, position, size: size).MakeVisible();

    /// <summary>
    /// Adds the camera for the celebration. It stays until the end, as the player leaves the island afterwards.
    /// </summary>
    private void AddCamera()
    {
        var bannerTop = PositionAt(0, _bannerPosition.Y + Banners.Height * _bannerSize, _bannerPosition.Z);
        var cameraPosition = Camera.GetPosition(_heroPosition, bannerTop);
        _keep.Scene!.Add(new SceneObject("Victory camera")
        {
            Transform = { LocalRotation = Rotations.Euler(Camera.Pitch, 0, 0), LocalPosition = cameraPosition },
            Components = { new VirtualCamera { FieldOfView = Camera.FieldOfView, Priority = 50 } },
        });

        HideObstacles(cameraPosition);
    }

    /// <summary>
    /// Hides what the lower edge of the screen would cut off, such as steps and racks, and what hides the squad.
    /// </summary>
    private void HideObstacles(Vector3 cameraPosition)
    {
        var items = _keep.Scene!.Roots.Where(static root => root.GetInChildren<StateAnimator>() is null)
            .SelectMany(static root => root.GetAllInChildren<MeshRenderer>()).Where(static item => item.Enabled);
        foreach (var item in items)
        {
            // Without a piece of the land, the island would have a hole.
            if (item.Ground == GroundPart.Land)
                continue;
            if (!IsCutOff(item, cameraPosition) && !HidesSquad(item, cameraPosition))
                continue;

            item.Enabled = false;

            // Children are hidden too, such as the fire in a brazier.
            foreach (var child in item.Object.Children)
                child.Active = false;
        }
    }

    private static bool IsCutOff(MeshRenderer item, Vector3 cameraPosition)
    {
        var bounds = item.Mesh.Bounds;
        var size = item.Mesh.Bounds.Size;
        var length = MathF.Max(size.X, size.Z);
        var height = bounds.Max.Y;

        // Objects that reach down into the sea, such as wrecks, may be longer, since nobody stands on them.
        var maxLength = bounds.Min.Y < -1 ? 10 : 6;

        // Boards stay, since a deck without them has holes.
        return height is > 0.12f and < 1.7f && length < maxLength
            && Camera.CutsOff(cameraPosition, item.Transform.Position, length / 2, height);
    }

    private bool HidesSquad(MeshRenderer item, Vector3 cameraPosition)
    {
        for (var x = -SquadHalfWidth; x <= SquadHalfWidth; x++)
        {
            foreach (var height in BodyHeights)
            {
                var direction = _heroPosition + new Vector3(x, height, 0) - cameraPosition;
                if (item.DistanceFrom(cameraPosition, Vector3.Normalize(direction), direction.Length()) < direction.Length())
                    return true;
            }
        }

        return false;
    }

    private void HopTower(KeepPart part, double at, int note)
    {
        if (!_parts.TryGetValue(part, out var tower))
            return;

        _moment.At(at).Play(tower, ObjectClips.Hop)
            .In(0.16).Call(() => tower.Shine(HighlightColor, 0.6f))
            .In(0.16).Note("Drum", note).Quake(0.1f, 0.2f).Show(MomentEffects.SmallThud, tower.Transform.Position, 2.5f);
    }

    /// <summary>
    /// Replaces crimson, the colour of the raiders, with blue. Wood isn't affected, since it is more yellow.
    /// </summary>
    private static Color ReplaceCrimson(Color color, Vector3 normal)
    {
        var redness = color.R - MathF.Max(color.G, color.B);
        var yellowness = MathF.Max(0, color.G - color.B);
        var blueFraction = Blend.Smooth(0.12f, 0.22f, redness - yellowness);
        return Color.Lerp(color, Palette.Blue.Shade(0.35f + 0.85f * color.R), blueFraction) with { A = color.A };
    }

    /// <summary>Shows the stolen treasure on both sides of the broken gate.</summary>
    private void ShowTreasure()
    {
        ReadOnlySpan<(float X, float Size, double At)> heaps = [(1.9f, 0.95f, 1.55), (-1.9f, 0.8f, 1.7)];
        foreach (var (x, size, at) in heaps)
        {
            var heap = _props.AddProp(Regalia.Heap, new Vector3(x, 0.1f, 4.7f), 30 * x, size);
            heap.Get<MeshRenderer>()!.Material = new Material { Emission = 0.1f };
            _moment.At(at).Play(heap, ObjectClips.Pop)
                .Show(MomentEffects.StarBorn, heap.Transform.Position + new Vector3(0, 0.6f, 0), 0.7f);
        }
    }

    /// <summary>
    /// Ends the rain, brightens the light and lets confetti fall on the castle. Where lamps are lit, it stays evening.
    /// </summary>
    private void Celebrate(Weather weather)
    {
        var daylight = _keep.Stage.Loop.Module<Daylight>();
        var fineWeather = new Weather();
        if (weather.Lamps != fineWeather.Lamps)
            fineWeather = Weather.Feast;
        var waters = _keep.Stage.FindAll<WaterSurface>();

        // The celebration lasts long enough to be visible behind the result screen.
        _moment.At(1).Show(MomentEffects.PaperRain, PositionAt(0, 7, 3));
        for (var i = 0; i < 16; i++)
        {
            // They alternate between five columns and two heights, so that no two in a row burst side by side.
            var column = i * 2 % 5 - 2;
            var height = 8 + i % 2 * 1.6f;
            _moment.At(2.2 + i * 0.45).Show(MomentEffects.Firework, PositionAt(column * 3, height, -2));
            if (i < 5)
                _moment.Sound("TownHallFireWork");
        }

        _moment.At(0.9).Call(() =>
            {
                foreach (var rain in _keep.Scene!.Roots.Where(static item => item.Name == Lights.RainName))
                    rain.Get<ParticleEmitter>()!.Stop();
                Change.Value(0f, WeatherChange, 1.2f,
                    amount => weather.Tinted(fineWeather, amount).ApplyWithoutDirection(daylight, waters)).EndWith(_keep);
            })
            .At(2.1).Sound("LevelComplete");
    }

    private void ShowStar(int number)
    {
        var star = _props.AddProp(Goods.StarBadge, new Vector3(2.4f * (1 - number), number == 1 ? 4 : 3.4f, 4.4f), size: 3);

        // The star faces the camera.
        star.Transform.LocalEulerAngles = new Vector3(-Camera.Pitch, 0, 0);

        // The star is bright by itself, so that it is as golden in the evening as at noon.
        star.Get<MeshRenderer>()!.Material = new Material { Emission = 0.75f };
        _moment.At(2.5 + number * 0.16).Play(star, ObjectClips.Pop).Note("Star", number)
            .Show(MomentEffects.StarBorn, star.Transform.Position + new Vector3(0, 0.5f, 0))
            // The result screen shows the stars as well.
            .At(3.35 + number * 0.05).Dismiss(star, ObjectClips.Vanish);
    }

    private Vector3 PositionAt(float x, float y, float z) => _keep.Transform.TransformPoint(new Vector3(x, y, z));
}
