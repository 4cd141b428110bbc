using System.Numerics;
using Game.Models.Character;

namespace Game.Controllers.Characters;

/// <summary>Knows all units of the level.</summary>
public interface ICharactersController
{
    /// <summary>The hero; none before he is there for the first time.</summary>
    CharacterView? PlayerMain { get; }

    void CreateCharactersFromSceneData();

    /// <summary>Near enough to the hero to be worth a sound or a movement; everything is while there is no hero.</summary>
    bool CheckPlayerMainDistancePosition(Vector3 position);

    void ShowPlayerMain(bool value);
}
