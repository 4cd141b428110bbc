using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Ui;

namespace Game.Models.Indicators;

/// <summary>
/// Points the player to the object that it hangs on: from above while that is in sight, from the edge of the screen
/// or of the HUD while it isn't.
/// </summary>
public abstract class TargetIndicatorBase : SceneComponent
{
    /// <summary>Share of the screen's height that the arrow keeps from its edge.</summary>
    private const float Margin = 0.11f;

    /// <summary>
    /// As above, between the arrow's tip and its target, whose sign it would hide, or the hero who stands there.
    /// </summary>
    private const float Lift = 0.11f;

    /// <summary>As above, from the arrow's tip to its end.</summary>
    private const float Length = 0.15f;

    /// <summary>As above: half the width of the arrow.</summary>
    private const float HalfWidth = 0.05f;

    private SceneObject? _arrow;

    /// <summary>Explains what the player has never done, or has just asked for: it comes before the others.</summary>
    public bool IsLesson
    {
        get;
        set
        {
            field = value;
            Loop.Module<ArrowTurns>().Refresh();
        }
    }

    /// <summary>What lies under the arrow while its target is out of sight, in pixels from the bottom left.</summary>
    internal Rect Covered { get; private set; }

    /// <summary>Points to the right as it is made.</summary>
    public required Template Arrow { get; init; }

    public void Init(Canvas canvas)
    {
        _arrow = Arrow.Build(canvas.Object);
        // Health and gains are written over it.
        _arrow.SetFirstSibling();
        Refresh();
        Follow();
    }

    public void Show(bool value) => Enabled = value;

    /// <summary>It may be another one's turn now.</summary>
    internal void Refresh()
    {
        if (_arrow.Exists())
            _arrow.Active = Loop.Module<ArrowTurns>().Seen == this;
    }

    protected override void OnEnabled() => Loop.Module<ArrowTurns>().Add(this);

    protected override void OnDisabled() => Loop.Module<ArrowTurns>().Remove(this);

    protected override void OnDestroyed() => _arrow?.Destroy();

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (_arrow is null)
            return;
        var view = Loop.Module<MainCamera>().View;
        var seen = view.WorldToScreen(Transform.Position);
        var center = view.ScreenSize / 2;
        var room = center - new Vector2(view.ScreenSize.Y * Margin);
        // What is behind the camera is projected upside down.
        var way = (new Vector2(seen.X, seen.Y) - center) * (seen.Z > 0 ? 1 : -1);
        var point = center + way;
        var excess = MathF.Max(MathF.Abs(way.X) / room.X, MathF.Abs(way.Y) / room.Y);
        var isInSight = seen.Z > 0 && excess <= 1;
        var lift = new Vector2(0, view.ScreenSize.Y * Lift);
        var place = isInSight ? point + lift : center + way / MathF.Max(excess, 1e-3f);
        var (hud, gap) = (Loop.Module<HudAreas>(), view.ScreenSize.Y * Margin / 2);
        var free = hud.MoveAside(place, gap);
        var length = new Vector2(0, view.ScreenSize.Y * Length);
        var isTargetSeen = isInSight && IsFree(point);
        if (free != place || (isInSight && !IsFree(place + length)))
        {
            // What lies right below the HUD is pointed at from below.
            var hasRoom = isTargetSeen && IsFree(point - lift) && IsFree(point - lift - length);
            (place, way, isInSight) = hasRoom ? (point - lift, lift, false) : (free, point - free, false);
        }

        bool IsFree(Vector2 spot) => hud.MoveAside(spot, gap) == spot;

        var end = place - Vector2.Normalize(way) * length.Y;
        Covered = isTargetSeen ? default : Rect.FromCorners(Vector2.Min(place, end), Vector2.Max(place, end))
            .Inset(-HalfWidth * view.ScreenSize.Y);
        _arrow.Transform.Position = new Vector3(place, 0);
        _arrow.Transform.LocalEulerAngles = new Vector3(0, 0,
            isInSight ? -90 : MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }
}

/// <summary>The large arrow of the tutorial.</summary>
public sealed class TargetIndicatorView : TargetIndicatorBase;

/// <summary>The arrow of missions and hints.</summary>
public sealed class TargetIndicatorUnlockView : TargetIndicatorBase;
