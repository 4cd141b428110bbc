namespace Game.Units;

/// <summary>Whoever is struck isn't left alone: those of his side who help him hear of it.</summary>
internal static class Comrades
{
    public static void Call(IReadOnlyList<CharacterView> side, CharacterView victim, CharacterView attacker)
    {
        foreach (var friend in side)
        {
            if (friend == victim || !Helps(friend, victim))
                continue;
            friend.Blackboard.Set(BlackBoardNames.FRIEND_DAMAGING, attacker);
            friend.GraphRunner?.Raise(CharacterView.FRIEND_ATTACKED, victim);
        }
    }

    private static bool Helps(CharacterView supporter, CharacterView friend)
    {
        var mode = supporter.Blackboard.Get<EFriendHelpMode>(BlackBoardNames.FRIEND_HELP_MODE);
        if (mode == EFriendHelpMode.Ignore)
            return false;
        if (mode == EFriendHelpMode.Squad && (supporter.Squad is null || supporter.Squad != friend.Squad))
            return false;
        var reach = supporter.Blackboard.Get<float>(BlackBoardNames.FRIEND_HELP_DISTANCE);
        return reach == 0 || Vector3.Distance(supporter.Transform.Position, friend.Transform.Position) <= reach;
    }
}
