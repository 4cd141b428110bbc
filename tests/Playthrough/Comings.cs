/*
 * Looks at the scene every few frames and remembers for each mesh renderer whether it was there
 * and when that last changed. A difference between two looks counts as a change if the centre of
 * the thing is well inside the picture, and also as a blink if the change before it was recent.
 * The counters only add up; ToString turns them into rates per minute and averages per look.
 */
using System.Globalization;
using Engine.Diagnostics;
using Game.Buildings;

namespace Playthrough;

/// <summary>Counts the things in the middle of the picture that turn to glass before the player's eyes, and back.</summary>
internal sealed class Comings
{
    private const int FramesBetweenLooks = 6, Named = 6;

    /// <summary>Seconds: what changes twice within them blinks.</summary>
    private const double Blink = 3;

    /// <summary>Units: at what is lower or farther away nobody looks.</summary>
    private const float Low = 1, Far = 35;

    /// <summary>Share of the picture at each edge where things are cut off anyway.</summary>
    private const float Edge = 0.1f;

    private readonly GameLoop _loop;
    private readonly double _start;
    /// <summary>
    /// Since is the time of the last change, whether in view or not, and double.MinValue until
    /// there is one.
    /// </summary>
    private readonly Dictionary<MeshRenderer, (bool IsThere, double Since)> _known = [];
    private readonly Dictionary<string, int> _seenThrough = [];
    private readonly Dictionary<string, int> _reasons = [];
    private readonly List<MeshRenderer> _things = [];
    private int _looks, _changes, _blinks, _houses, _glass;
    private float _heading, _turned;

    public Comings(GameLoop loop)
    {
        (_loop, _start) = (loop, loop.Clock.UnscaledTime);
        loop.On(LoopPhase.EndOfFrame, Look);
    }

    public override string ToString()
    {
        // At least one second, so that an early call doesn't divide by zero. 30 changes in 120
        // seconds give 15 a minute.
        var minutes = Math.Max(1, _loop.Clock.UnscaledTime - _start) / 60;
        return string.Create(CultureInfo.InvariantCulture,
            $"things that one looks through, {_looks} looks: {_changes / minutes:0.0} change a minute, {_blinks / minutes:0.0} of them for the second time within {Blink:0} seconds; {(float)_glass / Math.Max(1, _looks):0.00} are glass, {(float)_houses / Math.Max(1, _looks):0.00} of them buildings; the camera turned {_turned / minutes:0} degrees a minute: ")
            + string.Join(", ", _seenThrough.OrderByDescending(static thing => thing.Value).Take(Named)
                .Select(thing => string.Create(CultureInfo.InvariantCulture, $"{thing.Key} {(float)thing.Value / _looks:0.0%}")))
            + "; " + string.Join(", ", _reasons.Select(reason => string.Create(CultureInfo.InvariantCulture,
                $"{reason.Key} {(float)reason.Value / _looks:0.00}")));
    }

    private void Look()
    {
        if (_loop.Clock.Frame % FramesBetweenLooks != 0)
            return;
        _looks++;
        _things.Clear();
        _loop.Stage.FindAll(_things);
        foreach (var (_, reason) in _loop.Module<DebugOverlay>().Notes?.Invoke() ?? [])
            _reasons[reason] = _reasons.GetValueOrDefault(reason) + 1;
        var (view, now) = (_loop.Module<MainCamera>().View, _loop.Clock.UnscaledTime);
        var ahead = view.DirectionThrough(view.ScreenSize / 2);
        var heading = Rotations.Along(new Vector2(ahead.X, ahead.Z));
        // The remainder takes the shorter way round: from 350 to 10 degrees the difference is
        // -340, which counts as 20.
        _turned += MathF.Abs(MathF.IEEERemainder(heading - _heading, 360));
        _heading = heading;
        foreach (var thing in _things)
        {
            // The height is that of the mesh in its own space, before the world matrix. Renderers
            // below another one in the hierarchy are skipped, so a thing made of such parts counts
            // once.
            if (thing.Roams || thing.Ground != GroundPart.None || thing.Object.Layer == RenderLayers.Portrait
                || thing.Mesh.Bounds.Max.Y < Low || thing.Object.Parent?.GetInParents<MeshRenderer>() is not null)
                continue;
            var (isThere, isNew) = (thing.IsThere, !_known.TryGetValue(thing, out var before));
            var isSeen = IsSeen(view, Vector3.Transform(thing.Mesh.Bounds.Center, thing.Transform.WorldMatrix));
            if (!isThere && isSeen)
            {
                _glass++;
                _houses += thing.Object.GetInParents<BuildingView>() is null ? 0 : 1;
                // Things with the same mesh name share a counter, so two of them that are glass at
                // each look are printed as 200%.
                _seenThrough[thing.Mesh.Name] = _seenThrough.GetValueOrDefault(thing.Mesh.Name) + 1;
            }

            // Leaves the stored time alone. If it were renewed at each look, every change would
            // seem to be a blink.
            if (!isNew && isThere == before.IsThere)
                continue;
            if (!isNew && isSeen)
            {
                _changes++;
                // Glass at 10 seconds and back at 12 is a blink; back at 14 is not.
                _blinks += now - before.Since < Blink ? 1 : 0;
            }

            // Changes out of view are stored uncounted, so that they don't pass for new ones when
            // the thing comes into view. The minimum value keeps a thing's first change from being
            // a blink.
            _known[thing] = (isThere, isNew ? double.MinValue : now);
        }
    }

    private static bool IsSeen(CameraView view, Vector3 place)
    {
        // Only the centre is tested: in a picture 1000 pixels wide it has to lie between 100 and
        // 900. Z has to be positive because points behind the camera can also project into the
        // picture.
        var (seen, size) = (view.WorldToScreen(place), view.ScreenSize);
        return seen.Z is > 0 and < Far && seen.X / size.X is > Edge and < 1 - Edge && seen.Y / size.Y is > Edge and < 1 - Edge;
    }
}
