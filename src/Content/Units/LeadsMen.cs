using System.Numerics;
using Engine.Animation;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Wherever a hero can't strike himself he points at the enemy and calls up his men. He is taller than they: one finds him in
/// any throng.
/// </summary>
internal sealed class LeadsMen : SceneComponent
{
    private const float Walking = 0.05f;

    /// <summary>Times his size at home.</summary>
    private const float Tall = 1.18f;

    private readonly NowAndThen _calling = new(2.1f, 0.4f);
    private CharacterView? _hero;

    protected override void OnUpdate()
    {
        if (_hero is not { HasInit: true } && (_hero = Object.GetInParents<CharacterView>()) is { IsAbroad: true })
            _hero.Body!.LocalScale = new Vector3(Tall);
        if (_hero is { IsFighting: false, CurrentNormalizedSpeed: < Walking } && Get<OnGuard>()!.ToRival is not null
            && _calling.IsDue(this))
            Get<StateAnimator>()!.SetTrigger(FigureAnimator.Lead);
    }
}
