using Game.Units;
using R3;

namespace Game.Buildings;

/// <summary>A building that has workers, buyers or sellers of its own.</summary>
public interface IBotCreator
{
    IReadOnlyList<CharacterView> GetBots();

    /// <summary>Those who live here, and those on their way: who is asked for comes a little later.</summary>
    int ExpectedBots { get; }

    Observable<CharacterView> OnAddBot { get; }
}
