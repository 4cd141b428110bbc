using System.Numerics;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Game.Models.GameZones;

namespace Content.Levels;

/// <summary>
/// Lets the player look through trees and houses that stand between him and his hero, and see the silhouettes of all
/// fighters behind them.
/// </summary>
internal sealed class HeroInSight : SceneComponent
{
    /// <summary>Anything thinner loses its shadow, and the hero is seen well enough.</summary>
    private const float Thinnest = 0.52f;

    private const float FadeSeconds = 0.2f;

    /// <summary>Seconds until things that are new are known.</summary>
    private const float SearchEvery = 1.5f;

    /// <summary>Lower things don't hide him.</summary>
    private const float Low = 1.5f;

    /// <summary>Units round the hero in which something may cover him.</summary>
    private const float Near = 9;

    /// <summary>The corners of a box are mostly empty.</summary>
    private const float Fullness = 0.65f;

    /// <summary>Units of a thing that must lie before him: a lamp on the pier makes its box high, but hides nobody.
    /// </summary>
    private const float Thickness = 1.1f;

    /// <summary>Things between a fighter and the eye that are thinner than this hide too little of him.</summary>
    private const float ThinCover = 0.3f;

    /// <summary>PERF: only one fighter in so many is looked at in a frame.</summary>
    private const int Turns = 6;

    /// <summary>Over piers and low walls one sees him anyway.</summary>
    private static readonly Vector3 Head = new(0, 1.7f, 0);

    private readonly List<MeshRenderer> _tall = [];
    private readonly HashSet<MeshRenderer> _faded = [];
    private readonly List<ShownThrough> _fighters = [];
    private SceneObject? _hero;
    private float _untilSearch;

    protected override void OnUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0)
            Search();
        var eye = Loop.Module<MainCamera>().View.Position;
        for (var i = (int)(Clock.Frame % Turns); i < _fighters.Count; i += Turns)
        {
            if (_fighters[i].Exists())
                _fighters[i].IsHidden = IsBehindAnything(_fighters[i].Transform.Position + Head, eye);
        }

        if (!_hero.Exists())
            return;
        var head = _hero.Transform.Position + Head;
        foreach (var thing in _tall)
        {
            if (Covers(thing, head, eye))
                _faded.Add(thing);
        }

        if (_faded.Count > 0)
            FadeAll(head, eye);
    }

    private bool IsBehindAnything(Vector3 head, Vector3 eye)
    {
        foreach (var thing in _tall)
        {
            if (Covers(thing, head, eye, fullness: 1, ThinCover))
                return true;
        }

        return false;
    }

    private void FadeAll(Vector3 head, Vector3 eye) =>
        _faded.RemoveWhere(thing => !thing.Exists() || !Fade(thing, Covers(thing, head, eye)));

    /// <returns>False once it is as it was.</returns>
    private bool Fade(MeshRenderer thing, bool isInTheWay)
    {
        var step = Clock.UnscaledDelta / FadeSeconds * (isInTheWay ? -1 : 1);
        thing.Tint = thing.Tint.WithAlpha(Math.Clamp(thing.Tint.A + step, Thinnest, 1));
        return thing.Tint.A < 1;
    }

    private void Search()
    {
        _untilSearch = SearchEvery;
        if (!_hero.Exists())
            _hero = Object.Stage.FindWithTag(TriggerZone.HeroTag);
        _tall.Clear();
        Object.Stage.FindAll(_tall);
        // People move on, and the ground is never in the way.
        _tall.RemoveAll(static thing => thing is not { Roams: false, Ground: GroundPart.None }
            || thing.Mesh.Bounds.Size.Y <= Low);
        _fighters.Clear();
        Object.Stage.FindAll(_fighters);
    }

    /// <summary>Whether the thing is near, and the line from the head to the eye passes through it.</summary>
    private static bool Covers(MeshRenderer thing, Vector3 head, Vector3 eye, float fullness = Fullness,
        float thickness = Thickness)
    {
        if (!thing.Exists() || Vector3.DistanceSquared(thing.Transform.Position, head) >= Near * Near
            || !Matrix4x4.Invert(thing.Transform.WorldMatrix, out var inside))
            return false;
        var (from, way) = (Vector3.Transform(head, inside), Vector3.TransformNormal(eye - head, inside));
        var bounds = thing.Mesh.Bounds;
        var half = bounds.Size / 2 * new Vector3(fullness, 1, fullness);
        var (near, far) = ((bounds.Center - half - from) / way, (bounds.Center + half - from) / way);
        var (first, last) = (Vector3.Min(near, far), Vector3.Max(near, far));
        var enters = MathF.Max(first.X, MathF.Max(first.Y, first.Z));
        var leaves = MathF.Min(last.X, MathF.Min(last.Y, last.Z));
        return (leaves - MathF.Max(enters, 0)) * Vector3.Distance(head, eye) > thickness;
    }
}
