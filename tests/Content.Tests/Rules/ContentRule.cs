/*
 * Finds the content rules in this assembly by reflection, so a new subclass with a public
 * parameterless constructor needs no registration.
 */
using Game.Balancing;
using Game.Tables;

namespace Content.Tests.Rules;

public abstract class ContentRule
{
    public abstract void Check(GameData gameData, KnownNames names, TableErrors errors);

    public static IEnumerable<ContentRule> All() => typeof(ContentRule).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(ContentRule)))
        .Select(static type => (ContentRule)Activator.CreateInstance(type)!);
}
