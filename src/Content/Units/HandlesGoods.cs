using Game.Units;
using R3;

namespace Content.Units;

/// <summary>The hero throws up his arms for what comes flying to him, and hands out what leaves his back.</summary>
internal sealed class HandlesGoods : SceneComponent
{
    private Activity _activity = null!;
    private int _load;
    private float _busy;

    public void Catch() => Move(FigureAnimator.Catch);

    public void HandOut() => Move(FigureAnimator.HandOut);

    protected override void OnStart()
    {
        _activity = new Activity(Object);
        if (Object.GetInParents<CharacterView>() is not { } unit)
            return;
        _load = unit.Stack.Count;
        unit.OnLoadChange.Subscribe(_ =>
        {
            var before = _load;
            _load = unit.Stack.Count;
            if (_load > before)
                Catch();
            else if (_load < before)
                HandOut();
        }).EndWith(this);
    }

    protected override void OnUpdate() => _busy -= Clock.Delta;

    /// <summary>Goods come faster than hands: each gesture is done before the next.</summary>
    private void Move(string gesture)
    {
        if (_busy > 0 || !_activity.IsIdle)
            return;
        var animator = Get<StateAnimator>()!;
        animator.SetTrigger(gesture);
        _busy = (float)animator.LengthOf(gesture)!.Value;
    }
}
