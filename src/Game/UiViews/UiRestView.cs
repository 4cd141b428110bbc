using Engine.Tweens;
using Engine.Ui;
using Libs.OpenUI;
using R3;

namespace Game.UiViews;

/// <summary>A look at the sea while a reward is on its way. Leaving early gives it up.</summary>
public sealed class UiRestView : UiView
{
    private readonly Subject<bool> _onEnd = new();
    private Tween? _wait;

    public required Image TimeRing { get; init; }

    public required Button ButtonClose { get; init; }

    /// <returns>Tells at the end whether the player has stayed.</returns>
    public Observable<bool> Begin(float seconds)
    {
        Object.Active = true;
        TimeRing.Fill = 0;
        _wait = TimeRing.FillTo(1, seconds).Eased(Ease.Linear).Unscaled().OnComplete(() => End(true));
        return _onEnd;
    }

    protected override void OnCreated() => ButtonClose.Clicked.Subscribe(_ => End(false));

    private void End(bool hasStayed)
    {
        _wait?.Kill();
        Object.Active = false;
        _onEnd.OnNext(hasStayed);
    }
}
