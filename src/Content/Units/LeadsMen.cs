using Engine.Animation;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>Wherever a hero can't strike himself he points at the enemy and calls up his men.</summary>
internal sealed class LeadsMen : SceneComponent
{
    private const float Walking = 0.05f;

    private readonly NowAndThen _calling = new(2.1f, 0.4f);
    private CharacterView? _hero;

    protected override void OnUpdate()
    {
        _hero ??= Object.GetInParents<CharacterView>();
        if (_hero is { IsFighting: false, CurrentNormalizedSpeed: < Walking } && Get<OnGuard>()!.ToRival is not null
            && _calling.IsDue(this))
            Get<StateAnimator>()!.SetTrigger(FigureAnimator.Lead);
    }
}
