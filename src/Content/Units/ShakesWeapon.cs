using Engine.Animation;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>
/// In a raid nobody just stands about: who holds a post and sees the hero fight elsewhere shakes his weapon at him. So
/// does a soldier who can't get at his enemy yet, and one with no enemy left cheers.
/// </summary>
internal sealed class ShakesWeapon : SceneComponent
{
    /// <summary>Units.</summary>
    private const float Sight = 26;

    private readonly NowAndThen _now = new(1.9f, 0.7f);
    private CharacterView? _unit;
    private Idleness? _idleness;

    protected override void OnUpdate()
    {
        if (!_now.IsDue(this))
            return;
        _unit ??= Object.GetInParents<CharacterView>();
        _idleness ??= new Idleness(Object);
        if (_unit is null or { IsFighting: true } || _idleness is { IsIdle: false, IsOnGuard: false })
            return;
        var isThreatening = _unit.IsEnemy || MarchingFormation.HasCharacterTarget(_unit);
        if (_unit.IsEnemy ? SeesHero(_unit) : IsInBattle(_unit))
            Get<StateAnimator>()!.SetTrigger(isThreatening ? "jeer" : "victory");
    }

    private bool SeesHero(CharacterView raider) => raider.CanBeAttacked()
        && Loop.Module<HeroOnStage>().Hero is { } hero
        && CharactersHelper.FlatDistance(hero.Transform.Position, Transform.Position) < Sight;

    private static bool IsInBattle(CharacterView soldier) => soldier.HasInit
        && soldier.Blackboard.Get<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER) is { HasBattleBegun: true };
}
