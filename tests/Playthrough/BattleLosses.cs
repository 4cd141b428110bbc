/*
 * Compares the army and hero at construction with their state during and after a battle. Create it
 * when the battle starts, call Update regularly and GetResult at the end, since losses that are
 * healed between two updates go unseen.
 */
using Content.Tests.Play;
using Game.App;
using Game.UiViews;
using Game.Units;

namespace Playthrough;

/// <summary>Measures the losses of a battle, from its start on.</summary>
/// <param name="health">Full health of the hero, which he has again after each respawn.</param>
internal sealed class BattleLosses(HomePlayer player, float health)
{
    private readonly Army _army = new(player);
    private readonly double _start = player.Now;
    private readonly int _initialSoldiers = new Army(player).Marching;
    private readonly float _initialArmyHealth = new Army(player).Health;
    private readonly float _maxHeroHealth = health;
    /// <summary>
    /// Starts at the maximum so that the first update replaces it.
    /// </summary>
    private float _lowestArmyHealth = float.MaxValue;
    private float _previousHeroHealth = health;
    private float _damageTaken;

    public int HeroDefeats { get; set; }

    public double Seconds => player.Now - _start;

    public void Update(CharacterView hero)
    {
        _lowestArmyHealth = MathF.Min(_lowestArmyHealth, _army.Health);
        // Only drops count, so healing or a respawn subtracts nothing: with full health 100, going
        // 100, 60, 100, 0 adds up to 140, reported as 1.4.
        _damageTaken += MathF.Max(0, _previousHeroHealth - hero.Health.Value);
        _previousHeroHealth = hero.Health.Value;
    }

    public BattleResult GetResult(int ballistaHits) => new(
        player.GetService<ISceneController>().GetLastLevelName,
        IsWon: player.Shown<UiVictoryView>() is not null,
        Seconds,
        HeroDefeats,
        DamageTaken: _damageTaken / _maxHeroHealth,
        LowestArmyHealth: _lowestArmyHealth / _initialArmyHealth,
        Soldiers: _initialSoldiers,
        Survivors: _army.Marching,
        ballistaHits);
}
