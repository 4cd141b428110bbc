using System.Globalization;
using Engine.Diagnostics;
using Game.Buildings;

namespace Playthrough;

/// <summary>
/// Counts how often objects near the centre of the screen become transparent to show what is behind them, and opaque again.
/// </summary>
internal sealed class TransparencyWatch
{
    private const int FramesBetweenSamples = 6, MaxListed = 6;

    /// <summary>Two changes within this time look like flickering, in seconds.</summary>
    private const double FlickerSeconds = 3;

    /// <summary>Objects that are lower or farther away than this are ignored, in world units.</summary>
    private const float MinHeight = 1, MaxDistance = 35;

    /// <summary>Fraction of the screen at each edge where objects are ignored, since they are cut off there anyway.</summary>
    private const float EdgeFraction = 0.1f;

    private readonly GameLoop _loop;
    private readonly double _start;
    private readonly Dictionary<MeshRenderer, (bool IsThere, double Since)> _known = [];
    private readonly Dictionary<string, int> _transparentByName = [];
    private readonly Dictionary<string, int> _reasons = [];
    private readonly List<MeshRenderer> _things = [];
    private int _samples, _changes, _flickers, _transparentBuildings, _transparent;
    private float _heading, _turned;

    public TransparencyWatch(GameLoop loop)
    {
        _loop = loop;
        _start = loop.Clock.UnscaledTime;
        loop.On(LoopPhase.EndOfFrame, TakeSample);
    }

    public override string ToString()
    {
        var minutes = Math.Max(1, _loop.Clock.UnscaledTime - _start) / 60;
        return string.Create(CultureInfo.InvariantCulture,
            $"objects that turn transparent, {_samples} samples: {_changes / minutes:0.0} changes per minute, "
            + $"{_flickers / minutes:0.0} of them within {FlickerSeconds:0} seconds of the last; "
            + $"on average {(float)_transparent / Math.Max(1, _samples):0.00} are transparent, "
            + $"{(float)_transparentBuildings / Math.Max(1, _samples):0.00} of them buildings; "
            + $"the camera turned {_turned / minutes:0} degrees per minute; most often transparent: ")
            + string.Join(", ", _transparentByName.OrderByDescending(static thing => thing.Value).Take(MaxListed)
                .Select(thing =>
                    string.Create(CultureInfo.InvariantCulture, $"{thing.Key} {(float)thing.Value / _samples:0.0%}")))
            + "; reasons per sample: " + string.Join(", ", _reasons.Select(reason => string.Create(CultureInfo.InvariantCulture,
                $"{reason.Key} {(float)reason.Value / _samples:0.00}")));
    }

    private void TakeSample()
    {
        if (_loop.Clock.Frame % FramesBetweenSamples != 0)
            return;

        _samples++;
        _things.Clear();
        _loop.Stage.FindAll(_things);
        foreach (var (_, reason) in _loop.Module<DebugOverlay>().Notes?.Invoke() ?? [])
            _reasons[reason] = _reasons.GetValueOrDefault(reason) + 1;
        var view = _loop.Module<MainCamera>().View;
        var now = _loop.Clock.UnscaledTime;
        var ahead = view.DirectionThrough(view.ScreenSize / 2);
        var heading = Rotations.Along(new Vector2(ahead.X, ahead.Z));
        _turned += MathF.Abs(MathF.IEEERemainder(heading - _heading, 360));
        _heading = heading;
        foreach (var thing in _things)
        {
            if (thing.IsDynamic || thing.Ground != GroundPart.None || thing.Object.Layer == RenderLayers.Portrait
                || thing.Mesh.Bounds.Max.Y < MinHeight || thing.Object.Parent?.GetInParents<MeshRenderer>() is not null)
            {
                continue;
            }

            var isThere = thing.IsThere;
            var isNew = !_known.TryGetValue(thing, out var before);
            var isSeen = IsNearCentre(view, Vector3.Transform(thing.Mesh.Bounds.Center, thing.Transform.WorldMatrix));
            if (!isThere && isSeen)
            {
                _transparent++;
                _transparentBuildings += thing.Object.GetInParents<BuildingView>() is null ? 0 : 1;
                _transparentByName[thing.Mesh.Name] = _transparentByName.GetValueOrDefault(thing.Mesh.Name) + 1;
            }

            if (!isNew && isThere == before.IsThere)
                continue;

            if (!isNew && isSeen)
            {
                _changes++;
                _flickers += now - before.Since < FlickerSeconds ? 1 : 0;
            }

            _known[thing] = (isThere, isNew ? double.MinValue : now);
        }
    }

    private static bool IsNearCentre(CameraView view, Vector3 place)
    {
        var seen = view.WorldToScreen(place);
        var size = view.ScreenSize;
        return seen.Z is > 0 and < MaxDistance
            && seen.X / size.X is > EdgeFraction and < 1 - EdgeFraction
            && seen.Y / size.Y is > EdgeFraction and < 1 - EdgeFraction;
    }
}
