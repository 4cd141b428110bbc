using Game.Ui;
using R3;

namespace Game.Rewards;

/// <summary>
/// The player leans back for a moment, looks at what is his, and is rewarded for it. Leaving early gives that up. What he sees
/// is the business of the level, which listens when this view comes and goes.
/// </summary>
public class UiRestView : UiView
{
    private readonly Subject<bool> _onEnd = new();
    private Tween? _wait;

    /// <summary>Grows from one side to the other.</summary>
    public required Image TimeLine { get; init; }

    public required Button ButtonClose { get; init; }

    /// <summary>How much of it is over, from 0 to 1.</summary>
    public float Share => TimeLine.Fill;

    /// <returns>Tells at the end whether the player has stayed.</returns>
    public Observable<bool> Begin(float seconds)
    {
        TimeLine.Fill = 0;
        Show(true);
        _wait = TimeLine.FillTo(1, seconds).Eased(Ease.Linear).Unscaled().OnComplete(() => End(true));
        return _onEnd;
    }

    protected override void OnCreated() => ButtonClose.Clicked.Subscribe(_ => End(false));

    private void End(bool hasStayed)
    {
        _wait?.Kill();
        Hide();
        _onEnd.OnNext(hasStayed);
    }
}
