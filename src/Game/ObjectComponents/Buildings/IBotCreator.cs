using Game.Models.Character;
using R3;

namespace Game.ObjectComponents.Buildings;

/// <summary>A building that has workers, buyers or sellers of its own.</summary>
public interface IBotCreator
{
    IReadOnlyList<CharacterView> GetBots();

    Observable<CharacterView> OnAddBot { get; }
}
