/*
 * Sets up complete squads when the level start is signalled and sends them into battle after a
 * pause. Construct only stores the services and subscribes. LineUp then fills the squad list, and
 * its timer calls March, which begins the battle and activates the squads in that list.
 */
using Content.Buildings;
using Game.Battle;
using Game.Entities;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>Squads that nobody had to train, for battles larger than any island holds. They march by themselves.</summary>
/// <param name="soldier">A kind of unit: "SoldierMilitia2".</param>
public sealed class Muster(string soldier, int squads, int men) : InjectedSceneComponent
{
    private const float Gap = 4;
    private const int RowLength = 4;

    /// <summary>Seconds in which one can look at the ranks.</summary>
    public const float Halt = 2;

    private readonly List<SquadFormation> _squads = [];
    private ICharactersController _characters = null!;
    private BattleStart _battle = null!;

    public void Construct(ICharactersController characters, BattleStart battle, Container container, SignalBus signalBus)
    {
        (_characters, _battle) = (characters, battle);
        signalBus.Subscribe<SignalLevelStart>(() => LineUp(container)).EndWith(this);
    }

    private void March()
    {
        _battle.Begin();
        _squads.ForEach(squad => _characters.ActivatePlayersBattleInSquadFormation(squad, squadRadius: 1.5f));
    }

    private void LineUp(Container container)
    {
        for (var i = 0; i < squads; i++)
        {
            // Rows are centred on x = 0, at -6, -2, 2 and 6. The integer division begins a new
            // row, so squad 4 stands at x = -6, z = -4.
            var place = new Vector3((i % RowLength - (RowLength - 1) / 2f) * Gap, 0, -(i / RowLength) * Gap);
            var squad = Squads.Formation(men, place, turn: 0);
            Object.Add(squad.Object);
            container.Inject(squad);
            // Ends when the squad has no free place left, so each spawn must occupy the one it is
            // given.
            while (squad.GetFreeIndicator() is { } free)
                _characters.SpawnCharacterInSquadFormation(soldier, free.Indicator.Position, spendResources: false, squad);
            _squads.Add(squad);
        }

        Loop.Timers.After(Halt, March).EndWith(this);
    }
}
