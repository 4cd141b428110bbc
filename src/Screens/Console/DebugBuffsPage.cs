/*
 * Lists each value of EBuffType except None and passes the clicked one to the buff service, so new
 * buffs appear without changes here.
 */
using Game.Buffs;
using Game.Saves;

namespace Game.UiViews.Console;

/// <summary>Activates any buff.</summary>
public sealed class DebugBuffsPage(IBuffService buffService) : IConsolePage
{
    public string Name => "Buffs";

    public IEnumerable<ConsoleEntry> GetEntries() => Enum.GetValues<EBuffType>()
        .Where(static type => type != EBuffType.None)
        .Select(type => new ConsoleEntry($"{type}", () => buffService.AddEffect(type)));
}
