using Game.Entities;
using Game.Units;
using R3;

namespace Game.Buildings;

/// <summary>Knows the bots of a building. Who makes them, and when, is decided elsewhere.</summary>
public abstract class BotCreatorBase : ObjectComponent, IBotCreator
{
    private readonly Subject<CharacterView> _onAddBot = new();
    private readonly List<CharacterView> _bots = [];

    public Observable<CharacterView> OnAddBot => _onAddBot;

    public int BotsCount => _bots.Count;

    /// <inheritdoc/>
    public int ExpectedBots { get; private set; }

    public IReadOnlyList<CharacterView> GetBots() => _bots;

    /// <summary>One more comes to live here.</summary>
    /// <param name="door">Where he is seen first.</param>
    /// <param name="settle">Gives him his work before anybody hears of him.</param>
    public void Expect(ICharactersController characters, string kind, Transform door, Action<CharacterView> settle)
    {
        ExpectedBots++;
        characters.SpawnCharacterBot(kind, door, bot =>
        {
            if (bot is null)
            {
                ExpectedBots--;
                return;
            }

            settle(bot);
            AddBot(bot);
        });
    }

    public void AddBot(CharacterView characterView)
    {
        _bots.Add(characterView);
        _onAddBot.OnNext(characterView);
    }
}
