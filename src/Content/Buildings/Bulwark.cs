using Game.Battle;
using Game.Buildings;
using Game.Guide;
using Game.Units;

namespace Content.Buildings;

/// <summary>
/// Closes the way. Swords are slow work on it; a ballista was made for it. The raiders behind it feel safe, and say so.
/// </summary>
internal sealed class Bulwark : OcBuildingTarget
{
    /// <summary>So many bolts open it, whatever it is made of.</summary>
    private const int Bolts = 2;

    /// <summary>Units from which one hears the blows.</summary>
    private const float Earshot = 7;

    /// <summary>Seconds between two jeers.</summary>
    private const double Pause = 0.7;

    /// <summary>Tells the player the same, the first time.</summary>
    public TutorialStep? Lesson { get; set; }

    [Inject]
    private readonly IUiLevelNumberViewPresenter? _heading = null;

    private bool _hasTold;
    private double _quietUntil;
    private int _jeers;

    /// <summary>The player hears of the first who tries in vain.</summary>
    public override void Withstand()
    {
        if (!_hasTold && Lesson is not { IsComplete: false })
            _heading?.Tell("ui_hero_alone", () => CurrentHealth <= 0 || IsHeroElsewhere(), this);
        _hasTold = true;
    }

    public override void ApplyDamage(DamageData data, bool isBaseTarget)
    {
        // Only its winch opens it. Sweeping blows and bolts also meet what nobody aims at.
        if (IsNonDestructible && data.Damaging is not null
            || IsForHeroAlone && data.Damaging is CharacterView { IsMainPlayer: false })
            return;
        base.ApplyDamage(data.Damaging is BuildingView
            ? data with { Damage = MathF.Max(data.Damage, MaxHealth / Bolts) } : data, isBaseTarget);
        if (CurrentHealth > 0 && Clock.Time >= _quietUntil)
            Jeer();
    }

    /// <summary>He has found another way, and other foes.</summary>
    private bool IsHeroElsewhere() => Loop.Module<HeroOnStage>().Hero?.Get<CharacterView>() is { IsFighting: true } hero
        && Vector3.Distance(hero.Transform.Position, Transform.Position) > Earshot;

    /// <summary>They take turns. Whoever has somebody to fight has no time for it.</summary>
    private void Jeer()
    {
        _quietUntil = Clock.Time + Pause;
        var raiders = Object.Stage.FindAll<CharacterView>().FindAll(unit => unit is { HasInit: true, IsEnemy: true }
            && Vector3.Distance(unit.Transform.Position, Transform.Position) < Earshot
            && unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is null);
        if (raiders.Count > 0)
            raiders[_jeers++ % raiders.Count].SetAnimatorTrigger("jeer");
    }
}
