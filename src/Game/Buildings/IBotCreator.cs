using Game.Units;
using R3;

namespace Game.Buildings;

/// <summary>A building with workers, buyers or sellers of its own.</summary>
public interface IBotCreator
{
    IReadOnlyList<CharacterView> GetBots();

    /// <summary>Number of bots including those that are still being spawned.</summary>
    int ExpectedBots { get; }

    Observable<CharacterView> OnAddBot { get; }
}
