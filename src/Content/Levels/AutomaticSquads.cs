using Content.Buildings;
using Game.App;
using Game.Battle;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>Creates trained squads that attack by themselves, for tests with battles larger than any in the game.</summary>
/// <param name="soldier">A unit type such as "SoldierMilitia2".</param>
public sealed class AutomaticSquads(string soldier, int squads, int soldierCount) : InjectedSceneComponent
{
    private const float SquadDistance = 4;
    private const int SquadsPerRow = 4;

    /// <summary>Seconds before the squads start to march.</summary>
    public const float Halt = 2;

    private readonly List<SquadFormation> _squads = [];
    private ICharactersController _characters = null!;
    private BattleStart _battle = null!;

    public void Construct(ICharactersController characters, BattleStart battle, Container container, SignalBus signalBus)
    {
        _characters = characters;
        _battle = battle;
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
            var place = new Vector3((i % SquadsPerRow - (SquadsPerRow - 1) / 2f) * SquadDistance, 0,
                -(i / SquadsPerRow) * SquadDistance);
            var squad = Squads.Formation(soldierCount, place, turn: 0);
            Object.Add(squad.Object);
            container.Inject(squad);
            while (squad.GetFreeIndicator() is { } free)
                _characters.SpawnCharacterInSquadFormation(soldier, free.Indicator.Position, spendResources: false, squad);
            _squads.Add(squad);
        }

        Loop.Timers.After(Halt, March).EndWith(this);
    }
}
