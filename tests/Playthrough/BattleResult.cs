using System.Globalization;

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
    public static string Summarize(IReadOnlyList<BattleResult> results)
    {
        var survivingFractions = results
            .Select(static result => result.IsWon ? (float)result.Survivors / result.Soldiers : 0).Order().ToList();
        var median = survivingFractions[survivingFractions.Count / 2];
        var visibility = results.Select(static result => result.Visibility).OfType<FightVisibilityResult>().ToList();
        return string.Create(CultureInfo.InvariantCulture,
            $"{results[0].Scene} won {results.Count(static result => result.IsWon)} of {results.Count} battles; "
            + $"surviving soldiers: median {median:0%}, minimum {survivingFractions[0]:0%}; "
            + $"on average {results.Average(static result => result.Seconds):0} s, "
            + $"hero defeated {results.Average(static result => result.HeroDefeats):0.0} times, "
            + $"damage taken {results.Average(static result => result.DamageTaken):0.0} x full health, "
            + $"lowest army health {results.Average(static result => result.LowestArmyHealth):0%}; "
            + $"{FightVisibilityResult.Average(visibility)}");
    }
}
