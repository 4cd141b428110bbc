/*
 * Compares each language with English, over the keys of both, so that a text missing on either
 * side is found. For each key only the first problem is reported: a missing text, then an empty
 * one or one with outer spaces, then different placeholders.
 */
using System.Text.RegularExpressions;
using Game.Balancing;
using Game.Tables;

namespace Content.Tests.Rules;

/// <summary>All languages have texts for the same keys, with the same placeholders.</summary>
public sealed partial class Languages : ContentRule
{
    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var first = TextFiles.ReadTexts("English");
        foreach (var language in TextFiles.Languages)
        {
            if (!gameData.GetAvailableLanguages().Contains(language))
                errors.Add("GameData", 0, "Languages", $"{language} has texts, but isn't in this list");
            var texts = TextFiles.ReadTexts(language);
            foreach (var key in first.Keys.Union(texts.Keys))
            {
                // The branches below use both texts, which is possible only because this one
                // catches every key that either language lacks.
                if (!texts.TryGetValue(key, out var text) || !first.TryGetValue(key, out var original))
                    errors.Add("Texts", 0, key, $"must exist in both {language} and English");
                else if (text.Trim() != text || text.Length == 0)
                    errors.Add("Texts", 0, key, $"is empty in {language}, or has spaces around it");
                else if (!FindPlaceholders(text).SetEquals(FindPlaceholders(original)))
                    errors.Add("Texts", 0, key, $"has other placeholders in {language} than in English");
            }
        }
    }

    /// <summary>
    /// Sets ignore order and repetition, so a translation may swap {0} and {1} or use one twice,
    /// but can't drop either.
    /// </summary>
    private static HashSet<string> FindPlaceholders(string text) =>
        [.. Placeholder().Matches(text).Select(static match => match.Value)];

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Placeholder();
}
