namespace UiExtensions;

/// <summary>Says what the pointer does to its element, to whoever is written into its lists.</summary>
public sealed class UiEvents : SceneComponent, IClickHandler, IPressHandler, IHoverHandler, ISelectHandler, IDragHandler
{
    private Button? _button;
    private bool _hasGetButton;

    /// <summary>Keeps quiet while the button beside it is not interactable.</summary>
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
        Below()?.OnDragBegin(pointer);
    }

    void IDragHandler.OnDrag(PointerEvent pointer)
    {
        Raise(OnDrag);
        Below()?.OnDrag(pointer);
    }

    void IDragHandler.OnDragEnd(PointerEvent pointer)
    {
        Raise(OnEndDrag);
        Below()?.OnDragEnd(pointer);
    }

    /// <summary>Listening to a drag doesn't take it away from the list that the element lies on.</summary>
    private IDragHandler? Below() => Object.Parent?.GetInParents<IDragHandler>();

    private void Raise(Action? listeners)
    {
        if (!NeedCheckButtonInteractable || GetButton()?.Interactable != false)
            listeners?.Invoke();
    }

    /// <summary>Looked for once: screens are built whole.</summary>
    private Button? GetButton()
    {
        if (!_hasGetButton)
            _button = Get<Button>();
        _hasGetButton = true;
        return _button;
    }
}
