using Game.Units;

namespace Content.Units;

/// <summary>Lets units who can't reach an enemy yet shake their weapon now and then.</summary>
internal sealed class ShakesWeapon : SceneComponent
{
    private readonly IrregularTimer _timer = new(1.9f, 0.7f);
    private CharacterView? _unit;
    private Activity? _activity;

    protected override void OnUpdate()
    {
        if (!_timer.Advance(this))
            return;

        _unit ??= Object.GetInParents<CharacterView>();
        _activity ??= new Activity(Object);
        if (_unit is { IsFighting: false } && _activity.IsOnGuard)
            Get<StateAnimator>()!.SetTrigger(UnitAnimations.Jeer);
    }
}
