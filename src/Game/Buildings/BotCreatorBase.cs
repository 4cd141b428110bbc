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
    public int ExpectedBots { get; set; }

    public IReadOnlyList<CharacterView> GetBots() => _bots;

    public void AddBot(CharacterView characterView)
    {
        _bots.Add(characterView);
        _onAddBot.OnNext(characterView);
    }
}
