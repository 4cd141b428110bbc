/*
 * Brings a technology or a skill of the hero to its last level within a test. The constructor
 * fetches the game's services and gives the player enough money, then Learn and Train repeat the
 * same steps until nothing more is offered: buy, speed up by the whole remaining time, claim. A
 * purchase or claim that is refused fails the test, so the loops can't go on without progress.
 */
using Game.Units;
using Game.Upgrades;

namespace Content.Tests.Play;

/// <summary>Buys all levels of a technology or skill one after the other, without waiting for them.</summary>
internal sealed class InstantUpgrades
{
    private readonly TechnologyPurchases _lessons;
    private readonly IUpgradeTechnologiesSequenceController _research;
    private readonly HeroUpgrades _training;
    private readonly IUpgradeSequenceController _upgrades;

    public InstantUpgrades(HomePlayer player)
    {
        _lessons = player.GetService<TechnologyPurchases>();
        _research = player.GetService<IUpgradeTechnologiesSequenceController>();
        _training = player.GetService<HeroUpgrades>();
        _upgrades = player.GetService<IUpgradeSequenceController>();
        player.Give("RegularCoins", 10_000_000);
        player.Give("Crown", 10_000);
    }

    public void Learn(string technology)
    {
        while (_lessons.IsOffered(technology))
        {
            Assert.True(_lessons.Buy(technology), $"can't buy {technology}");
            // No time means that there is nothing to speed up or claim, so the loop goes straight
            // on to the next level.
            if (_lessons.TimeOf(technology) is not { } time)
                continue;

            _research.SpeedUp(technology, time.TotalSeconds);
            Assert.True(_lessons.Claim(technology), $"{technology} isn't ready");
        }
    }

    public void Train(UpgradeSequence line)
    {
        while (_training.NextOf(line.Type) is not null)
        {
            // This must be read before the purchase, since afterwards Next would refer to a later
            // level. The value in force is compared with it at the end of each round.
            var promised = _training.ValuesOf(line.Type).Next;
            Assert.True(_training.Buy(line), $"can't buy {line.Type}");
            if (_training.TimeOf(line.Type) is { } time)
            {
                _upgrades.SpeedUp(_training.Hero!, line.Type, time.TotalSeconds);
                Assert.True(_training.Claim(line.Type), $"{line.Type} isn't ready");
            }

            Assert.Equal(promised, _upgrades.GetValue(line.Type, _training.Hero!), 0.01f);
        }
    }
}
