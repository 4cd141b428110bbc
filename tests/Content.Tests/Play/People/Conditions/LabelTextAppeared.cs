/*
 * Compares whole texts, so a word inside a longer label doesn't match; on failure the message
 * lists the distinct texts that were found.
 */
namespace Content.Tests.Play.Conditions;

/// <summary>The player can read these words somewhere.</summary>
public sealed class LabelTextAppeared(GameLoop loop, string words) : Condition
{
    protected override string? Matter()
    {
        var read = loop.Stage.FindAll<Text>().Select(static text => text.Value).Where(static value => value.Length > 0)
            .Distinct();
        return read.Contains(words) ? null : $"'{words}' can't be read, but {string.Join(" | ", read)}";
    }
}
