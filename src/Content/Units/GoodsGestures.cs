using Game.Units;
using R3;

namespace Content.Units;

/// <summary>Lets the hero catch goods that fly to him, and hand out those that leave his back.</summary>
internal sealed class GoodsGestures : SceneComponent
{
    private Activity? _activity;
    private int _load;
    private float _busySeconds;

    public void Catch() => Move(FigureAnimator.Catch);

    public void HandOut() => Move(FigureAnimator.HandOut);

    protected override void OnStart()
    {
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

    protected override void OnUpdate() => _busySeconds -= Clock.Delta;

    /// <summary>Starts a gesture, unless another one is still playing. Goods arrive faster than that.</summary>
    private void Move(string gesture)
    {
        if (_busySeconds > 0 || !(_activity ??= new Activity(Object)).IsIdle)
            return;

        var animator = Get<StateAnimator>()!;
        animator.SetTrigger(gesture);
        _busySeconds = (float)animator.LengthOf(gesture)!.Value;
    }
}
