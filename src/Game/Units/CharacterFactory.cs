namespace Game.Units;

/// <inheritdoc/>
public sealed class CharacterFactory(IInputProvider inputProvider) : ICharacterFactory
{
    public CharacterView Create(CharacterView view, CharacterView? leader, ICharactersController charactersController)
    {
        view.GraphRunner?.Start();
        view.SetCanBattle(true);

        // The graph reads these values at its first update, so it is fine to set them after the start.
        view.Blackboard.Set(BlackBoardNames.CHARACTERS_CONTROLLER, charactersController);
        view.Blackboard.Set(BlackBoardNames.INPUT_PROVIDER, view.IsMainPlayer ? inputProvider : null);
        view.Blackboard.Set(BlackBoardNames.LEADER, leader);
        return view;
    }
}
