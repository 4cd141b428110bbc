using Engine.Animation;
using Engine.Modelling;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Who holds a post and sees the hero fight elsewhere shakes his weapon at him, and doesn't just stand about.
/// </summary>
internal sealed class MocksHero : SceneComponent
{
    /// <summary>Units.</summary>
    private const float Sight = 26;

    /// <summary>Seconds between two times, and by how many it may be more or less.</summary>
    private const float Usual = 3.2f, Most = 1.4f;

    private CharacterView? _unit;
    private Idleness? _idleness;
    private float _untilNext = Usual;

    protected override void OnUpdate()
    {
        _untilNext -= Clock.Delta;
        if (_untilNext > 0)
            return;
        _untilNext = Usual + Most * Chance.Signed(Transform.Position, (int)Clock.Frame);
        _unit ??= Object.GetInParents<CharacterView>();
        if (_unit is { IsFighting: false } && _unit.CanBeAttacked() && (_idleness ??= new Idleness(Object)).IsIdle
            && Loop.Module<HeroOnStage>().Hero is { } hero
            && CharactersHelper.FlatDistance(hero.Transform.Position, Transform.Position) < Sight)
            Get<StateAnimator>()!.SetTrigger("jeer");
    }
}
