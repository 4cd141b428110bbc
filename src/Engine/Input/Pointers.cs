using Engine.Drawing;
using Engine.Logging;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

namespace Engine.Input;

/// <summary>
/// Turns pointer input into events for UI objects. An event goes to the object under the pointer or else to its nearest
/// parent with a handler, and there to all handlers.
/// </summary>
public sealed class Pointers : LoopModule
{
    /// <summary>
    /// Maximum seconds between the clicks of a double click. Many players double-click everything, so the second click
    /// must not do any harm.
    /// </summary>
    public const double DoubleClickSeconds = 0.5;

    /// <summary>Distance that a pointer may move during a click, in desktop points.</summary>
    private const float ClickTolerance = 8;

    private readonly List<Track> _tracks = [];
    private readonly List<SceneComponent> _handlers = [];
    private (Vector2 Position, double Time, bool IsOnButton) _lastPress = (default, double.NegativeInfinity, false);

    /// <summary>The object with the focus.</summary>
    public SceneObject? Selected { get; private set; }

    /// <summary>Screen position of the mouse or the first finger.</summary>
    public Vector2 Position => Primary?.Event.Position ?? Vector2.Zero;

    /// <summary>Unscaled time of the last movement.</summary>
    public double LastMoveTime { get; private set; } = double.NegativeInfinity;

    public bool IsHeld
    {
        get
        {
            foreach (var track in _tracks)
            {
                if (track.Event.IsDown)
                    return true;
            }

            return false;
        }
    }

    /// <summary>Whether a click now could be the second one of a double click.</summary>
    internal bool HasJustPressed => Loop.Clock.UnscaledTime < _lastPress.Time + DoubleClickSeconds;

    /// <summary><see cref="ClickTolerance"/> in screen pixels.</summary>
    private float PixelTolerance => ClickTolerance * Loop.Module<Screen>().Density;

    private Track? Primary => _tracks.Count > 0 ? _tracks[0] : null;

    public void Select(SceneObject? target)
    {
        if (Selected == target)
            return;

        var previous = Selected;
        Selected = target;
        if (previous.Exists())
            Send<ISelectHandler>(previous, static (handler, _) => handler.OnDeselect(), pointer: null!);
        if (target is not null)
            Send<ISelectHandler>(target, static (handler, _) => handler.OnSelect(), pointer: null!);
    }

    /// <summary>
    /// Whether the last click was here. Few people hold the mouse completely still between two clicks.
    /// </summary>
    internal bool IsAtLastPress(Vector2 point) => Vector2.Distance(point, _lastPress.Position) < 3 * PixelTolerance;

    protected override void OnAttached() => Loop.On(LoopPhase.Continue, Read);

    private static SceneObject? FindNearestWith<T>(SceneObject? from) where T : class
    {
        if (!from.Exists())
            return null;

        for (var target = from; target is not null; target = target.Parent)
        {
            foreach (var component in target.Components)
            {
                if (component is T && component.IsRunning)
                    return target;
            }
        }

        return null;
    }

    private void Send<T>(SceneObject? target, Action<T, PointerEvent> call, PointerEvent pointer) where T : class
    {
        if (!target.Exists())
            return;

        // Handlers are collected first, since they may send further events or change the components.
        var firstIndex = _handlers.Count;
        foreach (var component in target.Components)
        {
            if (component is T && component.IsRunning)
                _handlers.Add(component);
        }

        for (var i = firstIndex; i < _handlers.Count; i++)
        {
            try
            {
                call((T)(object)_handlers[i], pointer);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, _handlers[i]);
            }
        }

        _handlers.RemoveRange(firstIndex, _handlers.Count - firstIndex);
    }

    private void Read()
    {
        var input = Loop.Module<InputDevices>().Now;

        // A destroyed object would keep its whole level in memory.
        if (!Selected.Exists())
            Selected = null;

        foreach (var track in _tracks)
            track.IsReported = false;

        foreach (var raw in input.Pointers)
        {
            var track = GetOrAddTrack(raw.Id);
            track.IsReported = true;

            // Only the mouse has a wheel.
            var wheel = raw.Id == 0 ? input.Wheel : 0;
            Follow(track, raw.Position, raw.IsDown, wheel);
        }

        for (var i = _tracks.Count - 1; i >= 0; i--)
        {
            var track = _tracks[i];
            if (track.IsReported)
                continue;

            // A lifted finger may click, but not a pointer that is missing because the window has lost the focus.
            if (input.HasLostFocus)
                track.ClickTarget = null;
            Follow(track, track.Event.Position, isDown: false, wheel: 0);
            Hover(track, target: null);
            _tracks.Remove(track);
        }
    }

    private Track GetOrAddTrack(int id)
    {
        foreach (var track in _tracks)
        {
            if (track.Event.Id == id)
                return track;
        }

        var newTrack = new Track(new PointerEvent(id));
        _tracks.Add(newTrack);
        return newTrack;
    }

    private void Follow(Track track, Vector2 position, bool isDown, float wheel)
    {
        var pointer = track.Event;
        pointer.Delta = track.IsNew ? Vector2.Zero : position - pointer.Position;
        pointer.Position = position;
        pointer.Wheel = wheel;
        track.IsNew = false;
        if (pointer.Delta != Vector2.Zero && track == Primary)
            LastMoveTime = Loop.Clock.UnscaledTime;

        Hover(track, Loop.Module<Canvases>().ObjectAt(position));
        if (isDown && !pointer.IsDown)
            Press(track);
        else if (isDown && pointer.Delta != Vector2.Zero)
            Move(track);
        else if (!isDown && pointer.IsDown)
            Release(track);

        if (wheel != 0)
        {
            var wheelTarget = FindNearestWith<IWheelHandler>(pointer.Hovered);
            Send<IWheelHandler>(wheelTarget, static (handler, e) => handler.OnWheel(e), pointer);
        }
    }

    private void Hover(Track track, SceneObject? target)
    {
        track.Event.Hovered = target;
        var hoverTarget = FindNearestWith<IHoverHandler>(target);
        if (hoverTarget == track.HoverTarget)
            return;

        var previousTarget = track.HoverTarget;
        track.HoverTarget = hoverTarget;
        Send<IHoverHandler>(previousTarget, static (handler, e) => handler.OnExit(e), track.Event);
        Send<IHoverHandler>(hoverTarget, static (handler, e) => handler.OnEnter(e), track.Event);
    }

    private void Press(Track track)
    {
        var pointer = track.Event;
        if (IsAtLastPress(pointer.Position))
            Loop.Module<Canvases>().ClickDelays.ExtendPayLock();

        pointer.IsDown = true;
        pointer.PressPosition = pointer.Position;
        track.PressTarget = FindNearestWith<IPressHandler>(pointer.Hovered);
        track.ClickTarget = FindNearestWith<IClickHandler>(pointer.Hovered);
        track.DragTarget = FindNearestWith<IDragHandler>(pointer.Hovered);

        // If a button has disappeared, the second click of a double click isn't meant for the world behind it.
        var isOnButton = track.ClickTarget is not null && track.ClickTarget.Get<VirtualJoystick>() is null;
        if (!isOnButton && _lastPress.IsOnButton && HasJustPressed && IsAtLastPress(pointer.Position))
            track.ClickTarget = null;
        else
            _lastPress = (pointer.Position, Loop.Clock.UnscaledTime, isOnButton);

        Select(FindNearestWith<ISelectHandler>(pointer.Hovered));
        Send<IPressHandler>(track.PressTarget, static (handler, e) => handler.OnPress(e), pointer);
    }

    private void Move(Track track)
    {
        var pointer = track.Event;
        if (!pointer.IsDragging)
        {
            if (track.DragTarget is null || Vector2.Distance(pointer.Position, pointer.PressPosition) < PixelTolerance)
                return;

            pointer.IsDragging = true;

            // Dragging a list by one of its buttons must not press the button.
            if (track.DragTarget != track.PressTarget)
                SendRelease(track);
            track.ClickTarget = null;
            Send<IDragHandler>(track.DragTarget, static (handler, e) => handler.OnDragBegin(e), pointer);
        }

        Send<IDragHandler>(track.DragTarget, static (handler, e) => handler.OnDrag(e), pointer);
    }

    private void Release(Track track)
    {
        var pointer = track.Event;
        pointer.IsDown = false;
        SendRelease(track);

        // A pressed button shrinks and may no longer be under the pointer, so a pointer that hasn't moved always
        // clicks.
        var clickTarget = track.ClickTarget;
        var isStill = Vector2.Distance(pointer.Position, pointer.PressPosition) < PixelTolerance;
        if (clickTarget is not null && (isStill || FindNearestWith<IClickHandler>(pointer.Hovered) == clickTarget))
            Send<IClickHandler>(clickTarget, static (handler, e) => handler.OnClick(e), pointer);

        if (pointer.IsDragging)
            Send<IDragHandler>(track.DragTarget, static (handler, e) => handler.OnDragEnd(e), pointer);
        pointer.IsDragging = false;
        track.ClickTarget = null;
        track.DragTarget = null;
    }

    private void SendRelease(Track track)
    {
        var target = track.PressTarget;
        track.PressTarget = null;
        Send<IPressHandler>(target, static (handler, e) => handler.OnRelease(e), track.Event);
    }

    /// <summary>A pointer, and the objects that get its events until it is released.</summary>
    private sealed class Track(PointerEvent pointer)
    {
        public PointerEvent Event { get; } = pointer;

        public bool IsNew { get; set; } = true;

        public bool IsReported { get; set; }

        public SceneObject? HoverTarget { get; set; }

        public SceneObject? PressTarget { get; set; }

        public SceneObject? ClickTarget { get; set; }

        public SceneObject? DragTarget { get; set; }
    }
}
