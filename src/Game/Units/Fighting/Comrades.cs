namespace Game.Units;

/// <summary>Informs the units that help each other when one of them is attacked.</summary>
internal static class Comrades
{
    public static void CallForHelp(IReadOnlyList<CharacterView> side, CharacterView victim, CharacterView attacker)
    {
        foreach (var unit in side)
        {
            if (unit == victim || !WillHelp(unit, victim))
                continue;

            unit.Blackboard.Set(BlackBoardNames.FRIEND_DAMAGING, attacker);
            unit.GraphRunner?.Raise(CharacterView.FRIEND_ATTACKED, victim);
        }
    }

    private static bool WillHelp(CharacterView unit, CharacterView victim)
    {
        var mode = unit.Blackboard.Get<EFriendHelpMode>(BlackBoardNames.FRIEND_HELP_MODE);
        if (mode == EFriendHelpMode.Ignore)
            return false;
        if (mode == EFriendHelpMode.Squad && (unit.Squad is null || unit.Squad != victim.Squad))
            return false;

        // 0 means no limit here. The unit then becomes alert, but SetTarget never selects the attacker for it.
        var maxDistance = unit.Blackboard.Get<float>(BlackBoardNames.FRIEND_HELP_DISTANCE);
        return maxDistance == 0 || Vector3.Distance(unit.Transform.Position, victim.Transform.Position) <= maxDistance;
    }
}
