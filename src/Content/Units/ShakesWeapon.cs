using Game.Units;

namespace Content.Units;

/// <summary>In a raid nobody just stands about: who can't get at his enemy yet shakes his weapon at him.</summary>
internal sealed class ShakesWeapon : SceneComponent
{
    private readonly NowAndThen _now = new(1.9f, 0.7f);
    private CharacterView? _unit;
    private Activity? _activity;

    protected override void OnUpdate()
    {
        if (!_now.IsDue(this))
            return;
        _unit ??= Object.GetInParents<CharacterView>();
        _activity ??= new Activity(Object);
        if (_unit is { IsFighting: false } && _activity.IsOnGuard)
            Get<StateAnimator>()!.SetTrigger("jeer");
    }
}
