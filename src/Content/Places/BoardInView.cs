using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Ui;
using Game.Models.GameZones;
using Game.Models.Indicators;

namespace Content.Places;

/// <summary>
/// Nobody sees half a sign: where the picture's edge or the HUD would cut a board, it slides into sight for a hero who is
/// near, and is gone for all others.
/// </summary>
internal sealed class BoardInView(Canvas board, FadeGroup fade) : SceneComponent
{
    /// <summary>Units of the world between the hero and what he looks after.</summary>
    private const float Near = 7;

    /// <summary>As above: farther from its place nobody knows whose sign it is.</summary>
    private const float LongestWay = 2.6f;

    private const float FadeSeconds = 0.15f;

    /// <summary>Share of its way that a board goes in a second.</summary>
    private const float Haste = 10;

    /// <summary>Frames until somebody looks again how much is written on it.</summary>
    private const int Patience = 12;

    private SceneObject? _hero;
    private Rect _writing;
    private Vector3 _rest;
    private Vector3 _way;
    private int _frames;

    /// <summary>Beyond this distance from the hero it isn't shown at all.</summary>
    public float Farthest { get; init; } = float.MaxValue;

    protected override void OnEnabled() => _frames = 0;

    protected override void OnLateUpdate()
    {
        if (_frames-- <= 0)
        {
            _frames = Patience;
            _writing = WritingOn(board.Object) ?? default;
        }

        if (_writing.IsEmpty)
            return;
        // Somebody may have hung it elsewhere.
        if (Transform.LocalPosition != _rest + _way)
            _rest = Transform.LocalPosition - _way;
        var distance = DistanceOfHero();
        var missing = distance > Farthest ? null : Missing();
        var isWhole = missing is { } gap && (gap == Vector3.Zero || (distance < Near && gap.Length() < LongestWay));
        Fade(isWhole);
        var way = isWhole ? missing!.Value : Vector3.Zero;
        if (way == _way)
            return;
        var next = Vector3.Lerp(_way, way, MathF.Min(1, Haste * Clock.UnscaledDelta));
        _way = Vector3.DistanceSquared(next, way) < 1e-4f ? way : next;
        Transform.LocalPosition = _rest + _way;
    }

    private void Fade(bool isWhole)
    {
        if (fade.Alpha == (isWhole ? 1 : 0))
            return;
        fade.Alpha = Math.Clamp(fade.Alpha + (isWhole ? 1 : -1) * Clock.UnscaledDelta / FadeSeconds, 0, 1);
        fade.BlocksPointer = fade.Interactable = isWhole;
    }

    /// <summary>From its own place to where it can be read, in the space of its parent; null if there is no such place.</summary>
    private Vector3? Missing()
    {
        var view = Loop.Module<MainCamera>().View;
        var own = Transform.TransformPoint(Vector3.Zero);
        var rest = Transform.Parent is { } parent ? parent.TransformPoint(_rest) : _rest;
        var (low, high) = (Seen(_writing.Min), Seen(_writing.Max));
        if (low.Z <= 0)
            return null;
        var place = Rect.FromCorners(new Vector2(low.X, low.Y), new Vector2(high.X, high.Y));
        if (Loop.Module<HudAreas>().WayOut(place) is not { } way)
            return null;
        if (way == Vector2.Zero)
            return Vector3.Zero;
        var step = way * _writing.Width / place.Width;
        var there = rest + Transform.TransformPoint(new Vector3(step, 0)) - own;
        return (Transform.Parent?.InverseTransformPoint(there) ?? there) - _rest;

        Vector3 Seen(Vector2 corner) => view.WorldToScreen(rest + Transform.TransformPoint(new Vector3(corner, 0)) - own);
    }

    private float DistanceOfHero()
    {
        if (!_hero.Exists())
            _hero = Object.Stage.FindWithTag(TriggerZone.HeroTag);
        var foot = Object.Parent?.Transform ?? Transform;
        return _hero.Exists() ? Vector3.Distance(_hero.Transform.Position, foot.Position) : 0;
    }

    /// <summary>What is to be seen on the board, in its own units.</summary>
    private Rect? WritingOn(SceneObject part)
    {
        Rect? all = null;
        foreach (var child in part.Children)
        {
            if (!child.Active)
                continue;
            if (child.Get<Graphic>() is { Enabled: true, Alpha: > 0 } graphic)
            {
                Span<Vector3> corners = stackalloc Vector3[4];
                graphic.Rect.GetWorldCorners(corners);
                var (min, max) = (Transform.InverseTransformPoint(corners[0]), Transform.InverseTransformPoint(corners[2]));
                all = Both(all, Rect.FromCorners(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y)));
            }

            if (WritingOn(child) is { } below)
                all = Both(all, below);
        }

        return all;
    }

    private static Rect Both(Rect? first, Rect second) => first is { } other
        ? Rect.FromCorners(Vector2.Min(other.Min, second.Min), Vector2.Max(other.Max, second.Max))
        : second;
}
