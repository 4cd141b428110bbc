using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;
using Engine.Tweens;

namespace Engine.Ui;

/// <summary>
/// Base class of all controls, which can be hovered, pressed and selected. They only react if both
/// <see cref="SceneComponent.Enabled"/> and <see cref="Interactable"/> are set; the second one also changes their look.
/// </summary>
public abstract class Selectable : SceneComponent, IPressHandler, IHoverHandler, ISelectHandler
{
    private const float PressedScale = -0.05f;
    private const float HoveredScale = 0.025f;
    private const float TransitionSpeed = 14;

    /// <summary>
    /// Seconds for which the receipt covers a button after a purchase. Players who aren't sure that it worked press
    /// again within this time.
    /// </summary>
    private const double ReceiptSeconds = 2;

    private float _pressProgress;
    private float _hoverProgress;
    private bool _isPressed;
    private bool _isUnderPointer;
    private Picture? _unlockedBody;
    private TimedCall? _receiptTimer;
    private ClickDelay _clickDelay;

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            ShowLock();
        }
    } = true;

    /// <summary>The default button: Enter, Space and the gamepad press it if no other control has the focus.</summary>
    public bool IsDefaultButton { get; set; }

    /// <summary>
    /// Whether the button buys something. It then ignores clicks right after a purchase, since many players
    /// double-click everything, and outside windows also right after it has appeared.
    /// </summary>
    public bool IsPayButton { get; set; }

    /// <summary>Shown on top of the button after a purchase, to confirm it.</summary>
    public SceneObject? Receipt { get; init; }

    /// <summary>Whether it loses its colour, or shows <see cref="LockedBody"/>, while it isn't interactable.</summary>
    public bool GreysWhenLocked { get; set; } = true;

    /// <summary>Picture of the body while it isn't interactable. It shouldn't look like a button.</summary>
    public Picture? LockedBody { get; init; }

    /// <summary>The background. A <see cref="RoundedBox"/> with a lip sinks in when pressed.</summary>
    public Image? Body { get; set; }

    /// <summary>The content in front of the body, which sinks in with it.</summary>
    public RectTransform? Face { get; set; }

    /// <summary>Whether it grows a little while hovered, and shrinks while pressed.</summary>
    public bool ScalesOnHover { get; set; } = true;

    /// <summary>
    /// Whether it reacts to input. Besides its own flags, a group around it or a recent purchase may lock it.
    /// </summary>
    public virtual bool IsUsable => IsRunning && Interactable && Receipt is not { Active: true }
        && !(IsPayButton && Loop.Module<Canvases>().ClickDelays.ArePayButtonsLocked) && IsShown;

    /// <summary>
    /// Whether it is active, and neither the world nor a group around it is locked, as windows are while they fade out.
    /// </summary>
    internal bool IsShown
    {
        get
        {
            if (!IsRunning)
                return false;
            if (Loop.Module<Canvases>().IsWorldLocked && Object.GetInParents<Canvas>() is { IsInWorld: true })
                return false;

            for (var target = Object; target is not null; target = target.Parent)
            {
                if (target.Get<FadeGroup>() is { IsRunning: true, Interactable: false })
                    return false;
            }

            return true;
        }
    }

    /// <inheritdoc cref="FadeGroup.HasJustAppeared"/>
    internal bool HasJustAppeared => Loop.Module<Canvases>().ClickDelays.IsRunning(_clickDelay);

    /// <summary>
    /// Whether it has the focus or, if nothing has it, the pointer is over it. The control may not be usable.
    /// </summary>
    public bool IsHovered => Loop.Module<FocusNavigator>().Focused is { } focused ? focused == this : _isUnderPointer;

    /// <summary>Whether it is hovered and usable.</summary>
    public bool IsPointedAt => IsHovered && IsUsable;

    public RectTransform Rect => (RectTransform)Transform;

    public virtual void OnPress(PointerEvent pointer) => _isPressed = IsUsable;

    public virtual void OnRelease(PointerEvent pointer) => _isPressed = false;

    public virtual void OnEnter(PointerEvent pointer) => _isUnderPointer = true;

    public virtual void OnExit(PointerEvent pointer) => _isUnderPointer = false;

    public virtual void OnSelect()
    {
    }

    public virtual void OnDeselect()
    {
    }

    /// <summary>Called when it has the focus and Enter, Space or the gamepad's confirm button is pressed.</summary>
    public virtual void Confirm()
    {
    }

    /// <summary>To be called after a purchase. Shows the receipt, then draws attention to the new price.</summary>
    public void ShowReceipt()
    {
        Loop.Module<Canvases>().ClickDelays.LockPayButtons();
        if (Receipt is null || !Object.IsActiveInHierarchy)
            return;

        _receiptTimer?.Kill();
        Receipt.Active = true;
        Receipt.Transform.PunchScale(0.12f, 0.3f).Unscaled();
        _receiptTimer = Loop.Timers.AfterUnscaled(ReceiptSeconds, () =>
        {
            Receipt.Active = false;
            Face?.PunchScale(0.2f, 0.3f).Unscaled();
        });
    }

    protected override void OnEnabled() => _clickDelay = Loop.Module<Canvases>().ClickDelays.StartForNewButton();

    protected override void OnDisabled()
    {
        _receiptTimer?.Kill();
        Receipt?.Active = false;
        _isPressed = false;
        _isUnderPointer = false;
        if (_pressProgress > 0 || _hoverProgress > 0)
            ShowTransition(press: 0, hover: 0);
    }

    protected override void OnUpdate()
    {
        var step = Clock.UnscaledDelta * TransitionSpeed;
        var press = MoveTowards(_pressProgress, _isPressed ? 1 : 0, step * 1.6f);
        var hover = MoveTowards(_hoverProgress, IsPointedAt ? 1 : 0, step);
        if (press != _pressProgress || hover != _hoverProgress)
            ShowTransition(press, hover);
    }

    private void ShowLock()
    {
        if (Body is null || LockedBody is null || !GreysWhenLocked)
            return;

        var isLockShown = _unlockedBody is not null;
        if (isLockShown == !Interactable)
            return;

        if (Interactable)
        {
            Body.Picture = _unlockedBody;
            _unlockedBody = null;
        }
        else
        {
            _unlockedBody = Body.Picture;
            Body.Picture = LockedBody;
        }
    }

    private static float MoveTowards(float value, float target, float step) =>
        value < target ? MathF.Min(target, value + step) : MathF.Max(target, value - step);

    /// <param name="press">From 0 to 1, as is <paramref name="hover"/>.</param>
    private void ShowTransition(float press, float hover)
    {
        _pressProgress = press;
        _hoverProgress = hover;
        if (ScalesOnHover)
            Transform.LocalScale = new Vector3(1 + press * PressedScale + hover * HoveredScale);
        if (Body is null)
            return;

        Body.Press = press;
        if (Face is not null && Body.Picture is RoundedBox box)
            Face.AnchoredPosition = new Vector2(Face.AnchoredPosition.X, box.Lip * (0.5f - press));
    }
}
