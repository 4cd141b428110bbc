namespace Game.Trade;

/// <summary>The queues of a shop, of which one opens with each level.</summary>
internal sealed class ShopQueues(IReadOnlyList<OcTradeTentLevelData> rows)
{
    private readonly List<CharacterFormation> _openQueues = [];

    /// <summary>Returns the open queues. The list is reused by the next call.</summary>
    public IReadOnlyList<CharacterFormation> GetOpen(int level)
    {
        _openQueues.Clear();
        _openQueues.AddRange(rows.Take(level).Select(static row => row.CharacterFormation));
        return _openQueues;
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
