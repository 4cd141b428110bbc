using Game.Entities;
using Game.Units;
using R3;

namespace Game.Buildings;

/// <summary>Keeps the list of a building's bots. Other classes decide when they are spawned.</summary>
public abstract class BotCreatorBase : ObjectComponent, IBotCreator
{
    private readonly Subject<CharacterView> _onAddBot = new();
    private readonly List<CharacterView> _bots = [];

    public Observable<CharacterView> OnAddBot => _onAddBot;

    public int BotsCount => _bots.Count;

    /// <inheritdoc/>
    public int ExpectedBots { get; private set; }

    public IReadOnlyList<CharacterView> GetBots() => _bots;

    /// <summary>Spawns a bot and adds it to the building.</summary>
    /// <param name="onSpawned">Called with the new bot before <see cref="OnAddBot"/> is raised.</param>
    public void SpawnBot(ICharactersController charactersController, string kind, Transform spawnPoint,
        Action<CharacterView> onSpawned)
    {
        ExpectedBots++;
        charactersController.SpawnCharacterBot(kind, spawnPoint, bot =>
        {
            if (bot is null)
            {
                ExpectedBots--;
                return;
            }

            onSpawned(bot);
            AddBot(bot);
        });
    }

    public void AddBot(CharacterView characterView)
    {
        _bots.Add(characterView);
        _onAddBot.OnNext(characterView);
    }
}
