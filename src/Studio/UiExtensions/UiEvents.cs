namespace UiExtensions;

/// <summary>Forwards pointer events on its element to callbacks.</summary>
public sealed class UiEvents : SceneComponent, IClickHandler, IPressHandler, IHoverHandler, ISelectHandler, IDragHandler
{
    private Button? _button;
    private bool _hasSearchedButton;

    /// <summary>Whether events are ignored while the button of the same object isn't interactable.</summary>
    public bool NeedCheckButtonInteractable { get; init; } = true;

    public Action? OnClick { get; set; }

    public Action? OnPointerDown { get; set; }

    public Action? OnPointerUp { get; set; }

    public Action? OnPointerEnter { get; set; }

    public Action? OnPointerExit { get; set; }

    public Action? OnSelect { get; set; }

    public Action? OnDeselect { get; set; }

    public Action? OnBeginDrag { get; set; }

    public Action? OnDrag { get; set; }

    public Action? OnEndDrag { get; set; }

    void IClickHandler.OnClick(PointerEvent pointer) => Raise(OnClick);

    void IPressHandler.OnPress(PointerEvent pointer) => Raise(OnPointerDown);

    void IPressHandler.OnRelease(PointerEvent pointer) => Raise(OnPointerUp);

    void IHoverHandler.OnEnter(PointerEvent pointer) => Raise(OnPointerEnter);

    void IHoverHandler.OnExit(PointerEvent pointer) => Raise(OnPointerExit);

    void ISelectHandler.OnSelect() => Raise(OnSelect);

    void ISelectHandler.OnDeselect() => Raise(OnDeselect);

    void IDragHandler.OnDragBegin(PointerEvent pointer)
    {
        Raise(OnBeginDrag);
        FindParentDragHandler()?.OnDragBegin(pointer);
    }

    void IDragHandler.OnDrag(PointerEvent pointer)
    {
        Raise(OnDrag);
        FindParentDragHandler()?.OnDrag(pointer);
    }

    void IDragHandler.OnDragEnd(PointerEvent pointer)
    {
        Raise(OnEndDrag);
        FindParentDragHandler()?.OnDragEnd(pointer);
    }

    /// <summary>
    /// Finds the parent that receives all drags, too. Otherwise, a scroll view around the element wouldn't work.
    /// </summary>
    private IDragHandler? FindParentDragHandler() => Object.Parent?.GetInParents<IDragHandler>();

    private void Raise(Action? callback)
    {
        if (!NeedCheckButtonInteractable || GetButton()?.Interactable != false)
            callback?.Invoke();
    }

    /// <summary>Returns the button of the same object. It is searched only once, as no button is added later.</summary>
    private Button? GetButton()
    {
        if (!_hasSearchedButton)
        {
            _button = Get<Button>();
            _hasSearchedButton = true;
        }

        return _button;
    }
}
