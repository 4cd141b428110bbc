using R3;

namespace Game.Guide;

/// <summary>
/// Notifies its subscribers when the object loses the selection, because the player has clicked on something else.
/// </summary>
public sealed class UiDeselectCallback : SceneComponent, ISelectHandler
{
    private readonly Subject<Unit> _onEvent = new();

    public IDisposable Subscribe(Action onDeselect) => _onEvent.Subscribe(_ => onDeselect());

    public void OnSelect()
    {
    }

    public void OnDeselect() => _onEvent.OnNext(Unit.Default);

    protected override void OnDestroyed() => _onEvent.Dispose();
}
