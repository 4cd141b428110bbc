using System.Globalization;
using Engine.Diagnostics;
using Game.Buildings;

namespace Playthrough;

/// <summary>
/// Counts how often objects near the centre of the screen become transparent to show what is behind them, and opaque again.
/// </summary>
internal sealed class TransparencyWatch
{
    private const int FramesBetweenSamples = 6;
    private const int MaxListed = 6;

    /// <summary>Two changes within this time look like flickering, in seconds.</summary>
    private const double FlickerSeconds = 3;

    /// <summary>Lower objects are ignored, in world units.</summary>
    private const float MinHeight = 1;

    /// <summary>Objects farther from the camera are ignored, in world units.</summary>
    private const float MaxDistance = 35;

    /// <summary>Fraction of the screen at each edge where objects are ignored, since they are cut off there anyway.</summary>
    private const float EdgeFraction = 0.1f;

    private readonly GameLoop _loop;
    private readonly double _start;

    /// <summary>Whether each object was opaque in the last sample, and since when.</summary>
    private readonly Dictionary<MeshRenderer, (bool IsThere, double Since)> _states = [];

    private readonly Dictionary<string, int> _transparentByName = [];
    private readonly Dictionary<string, int> _reasons = [];
    private readonly List<MeshRenderer> _renderers = [];
    private int _samples;
    private int _changes;
    private int _flickers;
    private int _transparentBuildings;
    private int _transparent;

    /// <summary>Direction of the camera in the last sample, in degrees.</summary>
    private float _heading;

    /// <summary>Sum of all rotations of the camera, in degrees.</summary>
    private float _turned;

    public TransparencyWatch(GameLoop loop)
    {
        _loop = loop;
        _start = loop.Clock.UnscaledTime;
        loop.On(LoopPhase.EndOfFrame, TakeSample);
    }

    public override string ToString()
    {
        var minutes = Math.Max(1, _loop.Clock.UnscaledTime - _start) / 60;
        var mostFrequent = _transparentByName.OrderByDescending(static pair => pair.Value).Take(MaxListed)
            .Select(pair => string.Create(CultureInfo.InvariantCulture, $"{pair.Key} {(float)pair.Value / _samples:0.0%}"));
        var reasons = _reasons.Select(pair =>
            string.Create(CultureInfo.InvariantCulture, $"{pair.Key} {(float)pair.Value / _samples:0.00}"));
        return string.Create(CultureInfo.InvariantCulture,
            $"objects that turn transparent, {_samples} samples: {_changes / minutes:0.0} changes per minute, "
            + $"{_flickers / minutes:0.0} of them within {FlickerSeconds:0} seconds of the last; "
            + $"on average {(float)_transparent / Math.Max(1, _samples):0.00} are transparent, "
            + $"{(float)_transparentBuildings / Math.Max(1, _samples):0.00} of them buildings; "
            + $"the camera turned {_turned / minutes:0} degrees per minute; most often transparent: ")
            + string.Join(", ", mostFrequent) + "; reasons per sample: " + string.Join(", ", reasons);
    }

    private void TakeSample()
    {
        if (_loop.Clock.Frame % FramesBetweenSamples != 0)
            return;

        _samples++;
        foreach (var (_, reason) in _loop.Module<DebugOverlay>().Notes?.Invoke() ?? [])
            _reasons[reason] = _reasons.GetValueOrDefault(reason) + 1;

        var view = _loop.Module<MainCamera>().View;
        MeasureTurning(view);
        _renderers.Clear();
        _loop.Stage.FindAll(_renderers);
        foreach (var renderer in _renderers)
        {
            if (IsRelevant(renderer))
                TakeSample(renderer, view);
        }
    }

    private void MeasureTurning(CameraView view)
    {
        var ahead = view.DirectionThrough(view.ScreenSize / 2);
        var heading = Rotations.YawOf(new Vector2(ahead.X, ahead.Z));
        _turned += MathF.Abs(MathF.IEEERemainder(heading - _heading, 360));
        _heading = heading;
    }

    /// <summary>Whether this is a tall static object, and not a part of another one.</summary>
    private static bool IsRelevant(MeshRenderer renderer) =>
        !renderer.IsDynamic
        && renderer.Ground == GroundPart.None
        && renderer.Object.Layer != RenderLayers.Portrait
        && renderer.Mesh.Bounds.Max.Y >= MinHeight
        && renderer.Object.Parent?.GetInParents<MeshRenderer>() is null;

    private void TakeSample(MeshRenderer renderer, CameraView view)
    {
        var isThere = renderer.IsMostlyVisible;
        var center = Vector3.Transform(renderer.Mesh.Bounds.Center, renderer.Transform.WorldMatrix);
        var isVisible = IsNearCentre(view, center);
        if (!isThere && isVisible)
        {
            _transparent++;
            if (renderer.Object.GetInParents<BuildingView>() is not null)
                _transparentBuildings++;
            _transparentByName[renderer.Mesh.Name] = _transparentByName.GetValueOrDefault(renderer.Mesh.Name) + 1;
        }

        if (!_states.TryGetValue(renderer, out var before))
        {
            _states[renderer] = (isThere, double.MinValue);
            return;
        }

        if (isThere == before.IsThere)
            return;

        var now = _loop.Clock.UnscaledTime;
        if (isVisible)
        {
            _changes++;
            if (now - before.Since < FlickerSeconds)
                _flickers++;
        }

        _states[renderer] = (isThere, now);
    }

    private static bool IsNearCentre(CameraView view, Vector3 position)
    {
        var screen = view.WorldToScreen(position);
        var size = view.ScreenSize;
        return screen.Z is > 0 and < MaxDistance
            && screen.X / size.X is > EdgeFraction and < 1 - EdgeFraction
            && screen.Y / size.Y is > EdgeFraction and < 1 - EdgeFraction;
    }
}
