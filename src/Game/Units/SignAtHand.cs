using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
using Game.World;

namespace Game.Units;

/// <summary>
/// What the hero can press where he stands, and has just pressed. Many people click on until they see that it has worked, a
/// little beside it, and where it was before the picture came to rest: all that is meant for it, and not for the ground.
/// </summary>
public sealed class SignAtHand : LoopModule
{
    /// <summary>Seconds for which a player remembers where it was.</summary>
    private const double Memory = 2.5;

    /// <summary>So far beside it one still means it: a share of the picture's height.</summary>
    private const float Finger = 0.03f;

    private readonly List<(Rect Place, double End)> _places = [];
    private SceneObject? _sign;

    /// <summary>He reads it or aims at it: nothing may move under his pointer.</summary>
    public bool IsShown => _places is [.., var last] && last.End > Loop.Clock.UnscaledTime;

    private double End => Loop.Clock.UnscaledTime + Memory;

    /// <summary>The player looks at something else.</summary>
    private bool IsAway => Loop.Stage.Find<TargetCameraView>() is { Goal: not null };

    /// <summary>To be called while it is there.</summary>
    /// <param name="place">In pixels from the bottom left.</param>
    public void Show(SceneObject sign, Rect place)
    {
        if (_sign != sign || IsAway)
            _places.Clear();
        _sign = sign;
        _places.RemoveAll(seen => seen.Place == place || seen.End < Loop.Clock.UnscaledTime);
        _places.Add((place, End));
    }

    /// <summary>The hero has gone on.</summary>
    public void Leave(SceneObject sign)
    {
        if (_sign == sign)
            _places.Clear();
    }

    /// <returns>The click was meant for it, whether there is still something to press or not.</returns>
    internal bool Press(Vector2 screen)
    {
        _places.RemoveAll(seen => seen.End < Loop.Clock.UnscaledTime);
        var rim = Finger * Loop.Module<Screen>().Size.Y;
        var at = _places.FindLastIndex(seen => seen.Place.Inset(-rim).Contains(screen));
        if (at < 0 || IsAway)
            return false;
        var (then, now) = (_places[at].Place, _places[^1].Place);
        _places[at] = (then, End);
        if (_sign.Exists())
            ButtonAt(_sign, screen + now.Min - then.Min)?.Confirm();
        return true;
    }

    /// <summary>The nearest one, though it may be pressed already: nobody gives something else by clicking on.</summary>
    private Button? ButtonAt(SceneObject sign, Vector2 screen)
    {
        var view = Loop.Module<MainCamera>().View;
        return sign.GetAllInChildren<Button>(withInactive: true).Where(static button => button.IsAnswer)
            .MinBy(button => Vector2.Distance(screen, Flat(view.WorldToScreen(MiddleOf(button)))));
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    private static Vector3 MiddleOf(Button button)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        button.Rect.GetWorldCorners(corners);
        return (corners[0] + corners[2]) / 2;
    }
}
