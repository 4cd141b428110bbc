/*
 * Merges the virtual joystick and click-to-move into one movement direction, and turns a lack of
 * touches into interstitial ad signals. A clicked direction takes precedence over the stick, but
 * only while the joystick object is active. LateTick drives the inactivity side: a touch clears
 * the start time and kills the countdown, otherwise both are started if they aren't running yet.
 */
using Game.Online;
using Game.Units;
using Game.World;

namespace Game.Controls;

/// <inheritdoc/>
public sealed class InputProvider(
    SignalBus signalBus,
    VirtualJoystick virtualJoystick,
    IGameCameraProvider gameCameraProvider,
    ClickToMove clickToMove,
    AdsData adsData,
    GameLoop loop) : IInputProvider, ILateTick, IDisposable
{
    private readonly InputFrame _input = loop.Module<InputDevices>().Now;
    private readonly Holds _stickHolds = new(() => virtualJoystick.Object.Active = true);
    private double? _inactivityStart;

    public float Horizontal => virtualJoystick.Horizontal;

    public float Vertical => virtualJoystick.Vertical;

    public Vector3 InputVector => ClickedDirection ?? new(Horizontal, 0, Vertical);

    /// <summary>
    /// A clicked direction is used as it is; only the stick's direction is rotated from view to
    /// world space.
    /// </summary>
    public Vector3 InputCameraVector => ClickedDirection ?? ToWorldDirection(InputVector);

    public SceneComponent? ChosenObject => clickToMove.ChosenObject;

    public bool IsMoveBlocked => clickToMove.IsPaused;

    public Tween? EventInactivityTween { get; private set; }

    public float ProgressInactivity { get; private set; }

    /// <summary>
    /// Null while the joystick is hidden, so HideInput suppresses clicked movement too.
    /// </summary>
    private Vector3? ClickedDirection => virtualJoystick.Object.Active ? clickToMove.Direction : null;

    public float InactivityDelayS => _inactivityStart is { } start ? (float)(loop.Clock.UnscaledTime - start) : 0;

    public IDisposable HideInput()
    {
        virtualJoystick.Object.Active = false;
        return _stickHolds.Take();
    }

    public void Choose(TriggerZone zone) => clickToMove.Choose(zone);

    public IDisposable SetMoveBlocked() => clickToMove.Pause();

    public void LateTick()
    {
        if (_input.IsTouched)
        {
            _inactivityStart = null;
            StopCountdown();
            return;
        }

        // The null checks keep the first untouched frame as the start; assigning every frame would
        // restart both.
        _inactivityStart ??= loop.Clock.UnscaledTime;
        EventInactivityTween ??= StartCountdown();
    }

    public void Dispose() => StopCountdown();

    private Vector3 ToWorldDirection(Vector3 viewDirection)
    {
        // For directions, the transposed view matrix is the same as the inverse.
        var viewToWorld = Matrix4x4.Transpose(gameCameraProvider.Camera.View);
        return Vector3.TransformNormal(viewDirection, viewToWorld) with { Y = 0 };
    }

    private Tween StartCountdown()
    {
        var seconds = adsData.AdEventInactivityTime;
        return Change.Value(seconds, 0, seconds, remainingSeconds => ProgressInactivity = remainingSeconds)
            .Eased(Ease.Linear)
            .OnComplete(() =>
            {
                // Clearing the tween lets the next LateTick start another countdown, so the signal
                // repeats while nobody touches the screen.
                EventInactivityTween = null;
                signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventInactivity));
            });
    }

    private void StopCountdown()
    {
        EventInactivityTween?.Kill();
        EventInactivityTween = null;
    }
}
