using Game.Units;
using R3;

namespace Content.Units;

/// <summary>Lets the hero catch goods that fly to him, and hand out those that leave his back.</summary>
internal sealed class GoodsGestures : SceneComponent
{
    private Activity? _activity;
    private int _loadCount;
    private float _gestureSecondsLeft;

    public void Catch() => PlayGesture(FigureAnimator.Catch);

    public void HandOut() => PlayGesture(FigureAnimator.HandOut);

    protected override void OnStart()
    {
        if (Object.GetInParents<CharacterView>() is not { } unit)
            return;

        _loadCount = unit.Stack.Count;
        unit.OnLoadChange.Subscribe(_ =>
        {
            var previousCount = _loadCount;
            _loadCount = unit.Stack.Count;
            if (_loadCount > previousCount)
                Catch();
            else if (_loadCount < previousCount)
                HandOut();
        }).EndWith(this);
    }

    protected override void OnUpdate() => _gestureSecondsLeft -= Clock.Delta;

    /// <summary>Starts a gesture, unless another one is still playing. Goods arrive faster than that.</summary>
    private void PlayGesture(string gesture)
    {
        if (_gestureSecondsLeft > 0)
            return;

        _activity ??= new Activity(Object);
        if (!_activity.IsIdle)
            return;

        var animator = Get<StateAnimator>()!;
        animator.SetTrigger(gesture);
        _gestureSecondsLeft = (float)animator.LengthOf(gesture)!.Value;
    }
}
