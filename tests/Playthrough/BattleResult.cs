using System.Globalization;
using Content.Tests.Play;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Playthrough;

/// <summary>How a battle went.</summary>
/// <param name="Seconds">From the call to arms to the end.</param>
/// <param name="Falls">How often the hero did.</param>
/// <param name="Wounds">What the hero lost, in full healths.</param>
/// <param name="Bolts">Shots of the ballista that struck something.</param>
/// <param name="Danger">The share of its health that the army had in its worst moment.</param>
internal sealed record BattleResult(string Scene, bool IsWon, double Seconds, int Falls, float Wounds, float Danger,
    int Men, int Left, int Bolts)
{
    public SeenFights Seen { get; init; }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Scene} {(IsWon ? "won " : "lost")} {Seconds,4:0} s, the hero lost {Wounds:0.0} healths and fell {Falls} times, "
        + $"{Left} of {Men} soldiers left, at worst {Danger:0%} of their health, {Bolts} bolts struck, {Seen}");

    /// <summary>Of several battles for the same island.</summary>
    public static string Sum(IReadOnlyList<BattleResult> results)
    {
        var left = results.Select(static result => result.IsWon ? (float)result.Left / result.Men : 0).Order().ToList();
        return string.Create(CultureInfo.InvariantCulture,
            $"{results[0].Scene} won {results.Count(static result => result.IsWon)} of {results.Count}, "
            + $"{left[left.Count / 2]:0%} of the soldiers left, at worst {left[0]:0%}, "
            + $"{results.Average(static result => result.Seconds):0} s, "
            + $"the hero fell {results.Average(static result => result.Falls):0.0} times, "
            + $"{SeenFights.Average([.. results.Select(static result => result.Seen)])}");
    }
}

/// <summary>Counts what a battle costs, from the call to arms on.</summary>
/// <param name="health">Of the hero, with each life anew.</param>
internal sealed class Toll(HomePlayer player, float health)
{
    private readonly Army _army = new(player);
    private readonly double _start = player.Now;
    private readonly int _men = new Army(player).Marching;
    private readonly float _whole = new Army(player).Health;
    private readonly float _full = health;
    private float _least = float.MaxValue;
    private float _before = health;
    private float _lost;

    public int Falls { get; set; }

    public double Seconds => player.Now - _start;

    public void Look(CharacterView hero)
    {
        _least = MathF.Min(_least, _army.Health);
        _lost += MathF.Max(0, _before - hero.Health.Value);
        _before = hero.Health.Value;
    }

    public BattleResult End(int bolts) => new(player.Ask<ISceneController>().GetLastLevelName,
        player.Shown<UiVictoryView>() is not null, Seconds, Falls, _lost / _full, _least / _whole, _men, _army.Marching, bolts);
}
