using Engine.Animation;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>Whoever has somebody to fight holds his weapon up, also on his way and between two blows.</summary>
internal sealed class OnGuard : SceneComponent
{
    private CharacterView? _unit;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        var isAtWar = _unit is { IsFighting: true }
            || (_unit is { CanBattle: true, IsDeath: false } && MarchingFormation.HasCharacterTarget(_unit));
        Get<StateAnimator>()!.SetBool(FigureAnimator.OnGuard, isAtWar);
    }
}
