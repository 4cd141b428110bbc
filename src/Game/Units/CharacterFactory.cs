namespace Game.Units;

/// <inheritdoc/>
public sealed class CharacterFactory(IInputProvider inputProvider) : ICharacterFactory
{
    public CharacterView Create(CharacterView view, CharacterView? leader, ICharactersController charactersController)
    {
        view.GraphRunner?.Start();
        view.SetCanBattle(true);
        // The graph reads them with its first update, later in this frame or in the next.
        view.Blackboard.Set(BlackBoardNames.CHARACTERS_CONTROLLER, charactersController);
        view.Blackboard.Set(BlackBoardNames.INPUT_PROVIDER, view.IsMainPlayer ? inputProvider : null);
        view.Blackboard.Set(BlackBoardNames.LEADER, leader?.Transform);
        return view;
    }
}
