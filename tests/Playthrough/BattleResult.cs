using System.Globalization;
using Content.Tests.Play;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Playthrough;

/// <summary>Outcome and cost of a battle.</summary>
/// <param name="Seconds">From the start of the battle to its end.</param>
/// <param name="Falls">How often the hero was defeated.</param>
/// <param name="Wounds">Damage that the hero took, in multiples of his full health.</param>
/// <param name="Bolts">Ballista shots that did damage.</param>
/// <param name="Danger">Lowest health of the army during the battle, as a fraction of its health at the start.</param>
internal sealed record BattleResult(string Scene, bool IsWon, double Seconds, int Falls, float Wounds, float Danger,
    int Men, int Left, int Bolts)
{
    public FightVisibilityResult Seen { get; init; }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Scene} {(IsWon ? "won " : "lost")} in {Seconds,4:0} s; hero defeated {Falls} times, "
        + $"damage taken {Wounds:0.0} x full health; "
        + $"{Left} of {Men} soldiers survived, lowest army health {Danger:0%}; {Bolts} ballista hits; {Seen}");

    /// <summary>Summarizes several battles for the same island.</summary>
    public static string Sum(IReadOnlyList<BattleResult> results)
    {
        var left = results.Select(static result => result.IsWon ? (float)result.Left / result.Men : 0).Order().ToList();
        return string.Create(CultureInfo.InvariantCulture,
            $"{results[0].Scene} won {results.Count(static result => result.IsWon)} of {results.Count} battles; "
            + $"surviving soldiers: median {left[left.Count / 2]:0%}, minimum {left[0]:0%}; "
            + $"on average {results.Average(static result => result.Seconds):0} s, "
            + $"hero defeated {results.Average(static result => result.Falls):0.0} times; "
            + $"{FightVisibilityResult.Average([.. results.Select(static result => result.Seen)])}");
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

    public int Falls { get; set; }

    public double Seconds => player.Now - _start;

    public void Look(CharacterView hero)
    {
        _lowestArmyHealth = MathF.Min(_lowestArmyHealth, _army.Health);
        _damageTaken += MathF.Max(0, _previousHeroHealth - hero.Health.Value);
        _previousHeroHealth = hero.Health.Value;
    }

    public BattleResult End(int bolts) => new(player.GetService<ISceneController>().GetLastLevelName,
        player.Shown<UiVictoryView>() is not null, Seconds, Falls, _damageTaken / _maxHeroHealth,
            _lowestArmyHealth / _initialArmyHealth, _initialSoldiers, _army.Marching, bolts);
}
