/*
 * Publishes presses as an observable stream: a pointer click goes through Confirm, which checks
 * IsUsable before Click emits, and destroying the button completes the stream.
 */
using Engine.Input;
using R3;

namespace Engine.Ui;

public class Button : Selectable, IClickHandler
{
    private readonly Subject<Unit> _clicked = new();

    public Observable<Unit> Clicked => _clicked;

    /// <summary>Raises <see cref="Clicked"/> even if the button isn't usable.</summary>
    public void Click() => _clicked.OnNext(Unit.Default);

    public void OnClick(PointerEvent pointer) => Confirm();

    public override void Confirm()
    {
        if (IsUsable)
            Click();
    }

    protected override void OnDestroyed() => _clicked.OnCompleted();
}
