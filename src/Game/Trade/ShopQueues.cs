namespace Game.Trade;

/// <summary>The queues of a shop, as far as its level has opened them.</summary>
internal sealed class ShopQueues(IReadOnlyList<OcTradeTentLevelData> rows)
{
    private readonly List<CharacterFormation> _open = [];

    /// <summary>Good until the next call.</summary>
    public IReadOnlyList<CharacterFormation> GetOpen(int level)
    {
        _open.Clear();
        _open.AddRange(rows.Take(level).Select(static row => row.CharacterFormation));
        return _open;
    }

    public CharacterFormation? GetShortest(int level) => GetOpen(level).MinBy(static queue => queue.Character.Count);

    public OcTradeTentLevelData? Find(CharacterFormation queue) =>
        rows.FirstOrDefault(row => row.CharacterFormation == queue);

    public void HideStates()
    {
        foreach (var row in rows)
            row.UiMarketTradeView?.HideStates();
    }
}
