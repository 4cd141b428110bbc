using Game.Ui;
using R3;

namespace Game.Online;

/// <summary>
/// A short break that the player takes for a reward, instead of watching an advertisement. Closing the view early forfeits
/// the reward. Meanwhile the level shows a camera flight, which starts and ends with this view.
/// </summary>
public class UiBreakView : UiView
{
    private readonly Subject<bool> _onEnd = new();
    private Tween? _fillTween;

    /// <summary>Progress bar of the break.</summary>
    public required Image TimeLine { get; init; }

    public required Button ButtonClose { get; init; }

    /// <summary>Fraction of the break that has passed.</summary>
    public float Progress => TimeLine.Fill;

    /// <returns>Raised at the end, with whether the player has stayed until then.</returns>
    public Observable<bool> Begin(float seconds)
    {
        TimeLine.Fill = 0;
        Show(true);
        _fillTween = TimeLine.FillTo(1, seconds).Eased(Ease.Linear).Unscaled().OnComplete(() => End(true));
        return _onEnd;
    }

    protected override void OnCreated() => ButtonClose.Clicked.Subscribe(_ => End(false));

    private void End(bool hasStayed)
    {
        _fillTween?.Kill();
        Hide();
        _onEnd.OnNext(hasStayed);
    }
}
