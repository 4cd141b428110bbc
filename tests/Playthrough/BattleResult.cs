using System.Globalization;
using Content.Tests.Play;
using Game.App;
using Game.UiViews;
using Game.Units;

namespace Playthrough;

/// <summary>Outcome and cost of a battle.</summary>
/// <param name="Seconds">From the start of the battle to its end.</param>
/// <param name="HeroDefeats">How often the hero was defeated.</param>
/// <param name="DamageTaken">Damage that the hero took, in multiples of his full health.</param>
/// <param name="BallistaHits">Ballista shots that did damage.</param>
/// <param name="LowestArmyHealth">Lowest health of the army during the battle, as a fraction of its health at the start.</param>
internal sealed record BattleResult(
    string Scene,
    bool IsWon,
    double Seconds,
    int HeroDefeats,
    float DamageTaken,
    float LowestArmyHealth,
    int Soldiers,
    int Survivors,
    int BallistaHits)
{
    /// <summary>Null if it wasn't measured.</summary>
    public FightVisibilityResult? Visibility { get; init; }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Scene} {(IsWon ? "won " : "lost")} in {Seconds,4:0} s; hero defeated {HeroDefeats} times, "
        + $"damage taken {DamageTaken:0.0} x full health; "
        + $"{Survivors} of {Soldiers} soldiers survived, lowest army health {LowestArmyHealth:0%}; {BallistaHits} ballista hits")
        + (Visibility is null ? "" : $"; {Visibility}");

    /// <summary>Summarizes several battles for the same island.</summary>
    public static string Sum(IReadOnlyList<BattleResult> results)
    {
        var survival = results
            .Select(static result => result.IsWon ? (float)result.Survivors / result.Soldiers : 0).Order().ToList();
        return string.Create(CultureInfo.InvariantCulture,
            $"{results[0].Scene} won {results.Count(static result => result.IsWon)} of {results.Count} battles; "
            + $"surviving soldiers: median {survival[survival.Count / 2]:0%}, minimum {survival[0]:0%}; "
            + $"on average {results.Average(static result => result.Seconds):0} s, "
            + $"hero defeated {results.Average(static result => result.HeroDefeats):0.0} times, "
            + $"damage taken {results.Average(static result => result.DamageTaken):0.0} x full health, "
            + $"lowest army health {results.Average(static result => result.LowestArmyHealth):0%}; "
            + $"{FightVisibilityResult.Average([.. results.Select(static result => result.Visibility).OfType<FightVisibilityResult>()])}");
    }
}

/// <summary>Measures the losses of a battle, from its start on.</summary>
/// <param name="health">Full health of the hero, which he has again after each respawn.</param>
internal sealed class BattleLosses(HomePlayer player, float health)
{
    private readonly Army _army = new(player);
    private readonly double _start = player.Now;
    private readonly int _initialSoldiers = new Army(player).Marching;
    private readonly float _initialArmyHealth = new Army(player).Health;
    private readonly float _maxHeroHealth = health;
    private float _lowestArmyHealth = float.MaxValue;
    private float _previousHeroHealth = health;
    private float _damageTaken;

    public int HeroDefeats { get; set; }

    public double Seconds => player.Now - _start;

    public void Update(CharacterView hero)
    {
        _lowestArmyHealth = MathF.Min(_lowestArmyHealth, _army.Health);
        _damageTaken += MathF.Max(0, _previousHeroHealth - hero.Health.Value);
        _previousHeroHealth = hero.Health.Value;
    }

    public BattleResult End(int ballistaHits) => new(player.GetService<ISceneController>().GetLastLevelName,
        player.Shown<UiVictoryView>() is not null, Seconds, HeroDefeats, _damageTaken / _maxHeroHealth,
            _lowestArmyHealth / _initialArmyHealth, _initialSoldiers, _army.Marching, ballistaHits);
}
