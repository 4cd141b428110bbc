/*
 * Finds villagers and goods that are stuck. Look compares the present state of people, piles and
 * workshop material with the last one seen and notes the time of each change. It has to be called
 * again and again while the game runs, because a change between two calls is only noticed at the
 * next.
 */
using Game.Units;
using Game.Workshops;

namespace Content.Tests.Play;

/// <summary>Records since when villagers have been standing still, and goods haven't changed.</summary>
internal sealed class Standstill(HomePlayer player)
{
    /// <summary>
    /// The key names a person, pile or good, and Since is the time at which its State was first
    /// seen.
    /// </summary>
    private readonly Dictionary<string, (string State, double Since)> _seen = [];

    /// <returns>Everything that hasn't changed for so many seconds.</returns>
    public IEnumerable<string> Look(double seconds)
    {
        foreach (var (what, state) in People().Concat(Piles()).Concat(Material()))
        {
            // An unchanged state keeps its old time. Renewing it at each call would stop the span
            // from ever growing.
            if (!_seen.TryGetValue(what, out var last) || last.State != state)
                _seen[what] = (state, player.Now);
        }

        // The query runs when the caller enumerates it, and so compares with the time at that
        // moment. The span must be longer than the limit, not equal to it.
        return from seen in _seen where player.Now - seen.Value.Since > seconds select $"{seen.Key}: {seen.Value.State}";
    }

    /// <summary>Returns all villagers except sellers, who stay at their counters, and porters who wait to be hired.</summary>
    private IEnumerable<(string What, string State)> People() =>
        from person in player.All<CharacterView>()
        where person is { HasInit: true, HasEntity: true, IsMainPlayer: false, Entity.HasCharacterSeller: false }
            && person.CharacterDataId.StartsWith("Bot", StringComparison.Ordinal) && person.CanBattle
        let position = person.Transform.Position
        select ($"{person.CharacterDataId} {person.Entity.CreationIndex}", $"({position.X:0}, {position.Z:0})");

    private IEnumerable<(string What, string State)> Piles() =>
        from pile in player.All<OcCollectionZone>()
        where pile is { HasEntity: true, Entity.Building.IsAtWork: true }
        select (pile.Object.Name, $"{pile.StockZone!.StockFormation!.GetSumCurrencyAmountsFromLootAnimations()} on the pile");

    private IEnumerable<(string What, string State)> Material() =>
        from workshop in player.All<OcResourceConverter>()
        where workshop is { HasEntity: true, Entity.Building.IsAtWork: true }
        from good in workshop.Stock.Goods
        select ($"{workshop.Object.Name}'s {good.CurrencyId}", $"{good.AccumulatedProgressAmount} to work with");
}
