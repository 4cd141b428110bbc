using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;
using Engine.Tweens;

namespace Engine.Ui;

/// <summary>
/// Something that reacts to being pointed at, pressed and chosen. <see cref="SceneComponent.Enabled"/> locks it without
/// changing its look; <see cref="Interactable"/> also greys it. A click needs both.
/// </summary>
public abstract class Selectable : SceneComponent, IPressHandler, IHoverHandler, ISelectHandler
{
    private const float PressedScale = -0.05f;
    private const float HoveredScale = 0.025f;
    private const float ChangesPerSecond = 14;

    /// <summary>Whoever isn't sure that he has bought something presses again within that time.</summary>
    private const double ThanksSeconds = 2;

    private float _press;
    private float _hover;
    private bool _isPressed;
    private Picture? _usualBody;
    private TimedCall? _thanks;
    private (double, long) _noticed;

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            ShowLock();
        }
    } = true;

    /// <summary>Enter and Space press it while nothing else is marked, so that nobody has to reach for the mouse.</summary>
    public bool IsAnswer { get; set; }

    /// <summary>
    /// It pays for something. Right after a purchase it feels nothing: many people click twice on everything. Beside the world
    /// it feels nothing either in the moment in which it appears.
    /// </summary>
    public bool Pays { get; set; }

    /// <summary>Lies over it after a purchase, and says that it worked.</summary>
    public SceneObject? Receipt { get; init; }

    /// <summary>Loses its colour while it isn't interactable, or gets <see cref="LockedBody"/>.</summary>
    public bool GreysWhenLocked { get; set; } = true;

    /// <summary>What the body looks like then: something that nobody would press.</summary>
    public Picture? LockedBody { get; init; }

    /// <summary>A box with a lip that gives way when pressed.</summary>
    public Image? Body { get; set; }

    /// <summary>What stands on the body and sinks with it.</summary>
    public RectTransform? Face { get; set; }

    /// <summary>Swells under the pointer and shrinks when pressed.</summary>
    public bool Swells { get; set; } = true;

    /// <summary>Nothing keeps it from reacting: neither its own two flags nor a group around it.</summary>
    public virtual bool IsUsable
    {
        get
        {
            if (!IsRunning || !Interactable || Receipt is { Active: true } || (Pays && Loop.Module<Canvases>().IsPriceNew))
                return false;
            for (var at = Object; at is not null; at = at.Parent)
            {
                if (at.Get<FadeGroup>() is { IsRunning: true, Interactable: false })
                    return false;
            }

            return true;
        }
    }

    /// <inheritdoc cref="FadeGroup.HasJustCome"/>
    internal bool HasJustCome => Loop.Module<Canvases>().IsBefore(_noticed);

    /// <summary>The pointer is on it, whether it would react or not.</summary>
    public bool IsHovered { get; private set; }

    /// <summary>The pointer is on it, and it would react.</summary>
    public bool IsPointedAt => IsHovered && IsUsable;

    public RectTransform Rect => (RectTransform)Transform;

    public virtual void OnPress(PointerEvent pointer) => _isPressed = IsUsable;

    public virtual void OnRelease(PointerEvent pointer) => _isPressed = false;

    public virtual void OnEnter(PointerEvent pointer) => IsHovered = true;

    public virtual void OnExit(PointerEvent pointer) => IsHovered = false;

    public virtual void OnSelect()
    {
    }

    public virtual void OnDeselect()
    {
    }

    /// <summary>The confirming key or pad button while it has the focus.</summary>
    public virtual void Confirm()
    {
    }

    /// <summary>
    /// What it sells has just been bought. The price of the next one waits until the player has seen that, and then it
    /// steps in before his eyes.
    /// </summary>
    public void Thank()
    {
        Loop.Module<Canvases>().SettlePrice();
        if (Receipt is null || !Object.IsActiveInHierarchy)
            return;
        _thanks?.Kill();
        Receipt.Active = true;
        Receipt.Transform.PunchScale(0.12f, 0.3f).Unscaled();
        _thanks = Loop.Timers.AfterUnscaled(ThanksSeconds, () =>
        {
            Receipt.Active = false;
            Face?.PunchScale(0.2f, 0.3f).Unscaled();
        });
    }

    protected override void OnEnabled() => _noticed = Loop.Module<Canvases>().Notice();

    protected override void OnDisabled()
    {
        _thanks?.Kill();
        Receipt?.Active = false;
        _isPressed = IsHovered = false;
        if (_press > 0 || _hover > 0)
            Show(0, 0);
    }

    protected override void OnUpdate()
    {
        var step = Clock.UnscaledDelta * ChangesPerSecond;
        var press = Toward(_press, _isPressed ? 1 : 0, step * 1.6f);
        var hover = Toward(_hover, IsPointedAt ? 1 : 0, step);
        if (press != _press || hover != _hover)
            Show(press, hover);
    }

    private void ShowLock()
    {
        if (Body is null || LockedBody is null || !GreysWhenLocked || Interactable == _usualBody is null)
            return;
        (Body.Picture, _usualBody) = Interactable ? (_usualBody, null) : (LockedBody, Body.Picture);
    }

    private static float Toward(float value, float goal, float step) =>
        value < goal ? MathF.Min(goal, value + step) : MathF.Max(goal, value - step);

    private void Show(float press, float hover)
    {
        (_press, _hover) = (press, hover);
        if (Swells)
            Transform.LocalScale = new Vector3(1 + press * PressedScale + hover * HoveredScale);
        if (Body is null)
            return;
        Body.Press = press;
        if (Face is not null && Body.Picture is RoundedBox box)
            Face.AnchoredPosition = new Vector2(Face.AnchoredPosition.X, box.Lip * (0.5f - press));
    }
}
