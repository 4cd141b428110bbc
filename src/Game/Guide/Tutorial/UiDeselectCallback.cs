using R3;

namespace Game.Guide;

/// <summary>Tells when the player touches something else.</summary>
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
