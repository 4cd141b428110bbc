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
    /// <summary>Enough to know that something stands there. More would lie over a fight like a coloured slab.</summary>
    private const float Thinnest = 0.24f;

    private const float FadeSeconds = 0.2f;

    /// <summary>Seconds until things that are new are known.</summary>
    private const float SearchEvery = 1.5f;

    /// <summary>Lower things don't hide him.</summary>
    private const float Low = 1.5f;

    /// <summary>Units round the hero in which something may cover him.</summary>
    private const float Near = 9;

    /// <summary>Points of his body: to his side as the camera sees it, and above his feet.</summary>
    private static readonly Vector2[] Body =
        [new(-0.4f, 1.6f), new(0.4f, 1.6f), new(0, 1), new(-0.4f, 0.4f), new(0.4f, 0.4f)];

    /// <summary>Of these points. Posts and things to his knees hide no more.</summary>
    private const int MostHidden = 1;

    /// <summary>Things between a fighter and the eye that are thinner than this hide too little of him.</summary>
    private const float ThinCover = 0.3f;

    /// <summary>PERF: only one fighter and one thing in so many is looked at in a frame.</summary>
    private const int Turns = 6;

    /// <summary>Over piers and low walls one sees him anyway.</summary>
    private static readonly Vector3 Head = new(0, 1.7f, 0);

    private readonly List<MeshRenderer> _tall = [];
    private readonly HashSet<MeshRenderer> _inTheWay = [];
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
        for (var i = (int)(Clock.Frame % Turns); i < _tall.Count; i += Turns)
        {
            if (!Hides(_tall[i], _hero.Transform.Position, eye))
            {
                _inTheWay.Remove(_tall[i]);
                continue;
            }

            _inTheWay.Add(_tall[i]);
            _faded.Add(_tall[i]);
        }

        if (_faded.Count > 0)
            _faded.RemoveWhere(thing => !thing.Exists() || !Fade(thing, _inTheWay.Contains(thing)));
    }

    /// <summary>Whose head looks over a wall isn't: with his legs shown too, he would seem to stand on it.</summary>
    private bool IsBehindAnything(Vector3 head, Vector3 eye)
    {
        foreach (var thing in _tall)
        {
            if (Covers(thing, head, eye) && Blocks(thing, head, eye))
                return true;
        }

        return false;
    }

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
        _inTheWay.IntersectWith(_tall);
        _fighters.Clear();
        Object.Stage.FindAll(_fighters);
    }

    /// <summary>Whether one sees too little of him. Boxes won't do: those of gates and trees are mostly empty.</summary>
    private static bool Hides(MeshRenderer thing, Vector3 feet, Vector3 eye)
    {
        if (!Covers(thing, feet + Vector3.UnitY, eye))
            return false;
        var right = Vector3.Normalize(Vector3.Cross(eye - feet, Vector3.UnitY));
        var hidden = 0;
        foreach (var point in Body)
        {
            if (Blocks(thing, feet + right * point.X + Vector3.UnitY * point.Y, eye))
                hidden++;
        }

        return hidden > MostHidden;
    }

    private static bool Blocks(MeshRenderer thing, Vector3 from, Vector3 eye) =>
        Matrix4x4.Invert(thing.Transform.WorldMatrix, out var inside)
        && thing.Mesh.Blocks(Vector3.Transform(from, inside), Vector3.TransformNormal(eye - from, inside));

    /// <summary>Whether the thing is near, and the line from the head to the eye passes through its box.</summary>
    private static bool Covers(MeshRenderer thing, Vector3 head, Vector3 eye)
    {
        if (!thing.Exists() || Vector3.DistanceSquared(thing.Transform.Position, head) >= Near * Near
            || !Matrix4x4.Invert(thing.Transform.WorldMatrix, out var inside))
            return false;
        var (from, way) = (Vector3.Transform(head, inside), Vector3.TransformNormal(eye - head, inside));
        var bounds = thing.Mesh.Bounds;
        var half = bounds.Size / 2;
        var (near, far) = ((bounds.Center - half - from) / way, (bounds.Center + half - from) / way);
        var (first, last) = (Vector3.Min(near, far), Vector3.Max(near, far));
        var enters = MathF.Max(first.X, MathF.Max(first.Y, first.Z));
        var leaves = MathF.Min(last.X, MathF.Min(last.Y, last.Z));
        return (leaves - MathF.Max(enters, 0)) * Vector3.Distance(head, eye) > ThinCover;
    }
}
