/*
 * Fills a level with squads of one unit type and sends them into battle without input from the
 * player. Construct only subscribes; the level's start signal runs LineUp, which creates and fills
 * the squads and then starts a timer for March. March begins the battle and activates the squads
 * that LineUp collected in the shared list.
 */
using Content.Buildings;
using Game.App;
using Game.Battle;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>Creates trained squads that attack by themselves, for tests with battles larger than any in the game.</summary>
/// <param name="soldierType">A unit type such as "SoldierMilitia2".</param>
public sealed class AutomaticSquads(string soldierType, int squadCount, int soldierCount) : InjectedSceneComponent
{
    private const float SquadDistance = 4;
    private const int SquadsPerRow = 4;

    /// <summary>Seconds before the squads start to march.</summary>
    public const float DelaySeconds = 2;

    private readonly List<SquadFormation> _squads = [];
    private ICharactersController _charactersController = null!;
    private BattleStart _battleStart = null!;

    public void Construct(
        ICharactersController charactersController,
        BattleStart battleStart,
        Container container,
        SignalBus signalBus)
    {
        _charactersController = charactersController;
        _battleStart = battleStart;
        signalBus.Subscribe<SignalLevelStart>(() => LineUp(container)).EndWith(this);
    }

    private void March()
    {
        _battleStart.Begin();
        _squads.ForEach(squad => _charactersController.ActivatePlayersBattleInSquadFormation(squad, squadRadius: 1.5f));
    }

    private void LineUp(Container container)
    {
        for (var i = 0; i < squadCount; i++)
        {
            var column = i % SquadsPerRow;
            var row = i / SquadsPerRow;
            // Columns are centred on x = 0 and rows extend towards negative z. Squad 5 has column
            // 1 and row 1, so it stands at x = (1 - 1.5) * 4 = -2, z = -4.
            var position = new Vector3((column - (SquadsPerRow - 1) / 2f) * SquadDistance, 0, -row * SquadDistance);
            var squad = Squads.CreateFormation(soldierCount, position, turn: 0);
            Object.Add(squad.Object);
            container.Inject(squad);

            // Ends when no indicator is free, so each spawn has to occupy the one it was given.
            while (squad.GetFreeIndicator() is { } freeIndicator)
            {
                _charactersController.SpawnCharacterInSquadFormation(soldierType, freeIndicator.Indicator.Position,
                    spendResources: false, squad);
            }

            _squads.Add(squad);
        }

        Loop.Timers.After(DelaySeconds, March).EndWith(this);
    }
}
