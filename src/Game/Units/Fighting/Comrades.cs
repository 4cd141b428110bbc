namespace Game.Units;

/// <summary>Informs the units that help each other when one of them is attacked.</summary>
internal static class Comrades
{
    public static void Call(IReadOnlyList<CharacterView> side, CharacterView victim, CharacterView attacker)
    {
        foreach (var friend in side)
        {
            if (friend == victim || !WillHelp(friend, victim))
                continue;

            friend.Blackboard.Set(BlackBoardNames.FRIEND_DAMAGING, attacker);
            friend.GraphRunner?.Raise(CharacterView.FRIEND_ATTACKED, victim);
        }
    }

    private static bool WillHelp(CharacterView supporter, CharacterView friend)
    {
        var mode = supporter.Blackboard.Get<EFriendHelpMode>(BlackBoardNames.FRIEND_HELP_MODE);
        if (mode == EFriendHelpMode.Ignore)
            return false;
        if (mode == EFriendHelpMode.Squad && (supporter.Squad is null || supporter.Squad != friend.Squad))
            return false;

        var maxDistance = supporter.Blackboard.Get<float>(BlackBoardNames.FRIEND_HELP_DISTANCE);
        return maxDistance == 0 || Vector3.Distance(supporter.Transform.Position, friend.Transform.Position) <= maxDistance;
    }
}
