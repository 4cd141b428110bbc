/*
 * Searches the views of the screen and world templates for elements that were never set and for
 * text keys that the English texts lack. It examines the samples of the templates, so no screen
 * has to be built. The faults are collected first, so that one run names them all.
 */
using System.Reflection;
using Content.Screens;
using Game.Ui;

namespace Content.Tests.Screens;

public sealed class ScreenElementsTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly NullabilityInfoContext _nullability = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>The code that lays out a view sets its properties one by one, and could forget one.</summary>
    [Fact]
    public void Every_screen_has_all_its_elements_and_its_texts()
    {
        var assets = _loop.Module<Assets>();
        GameContent.AddTo(assets);
        var texts = TextFiles.ReadTexts("English");
        var faults = new List<string>();
        foreach (var template in assets.GetAll<Template>("Screens").Concat(WorldTemplates()))
        {
            // Inactive parts count, too, since a view may show them later.
            foreach (var view in template.Sample.GetAllInChildren<UiView>(withInactive: true))
            {
                faults.AddRange(Forgotten(view).Select(name => $"{template.Name}: {view.GetType().Name}.{name}"));
                faults.AddRange(view.LocalizationFields.Where(field => !texts.ContainsKey(field.Key))
                    .Select(field => $"{template.Name}: there is no text '{field.Key}'"));
            }
        }

        Faults.None(faults);
    }

    /// <summary>
    /// Reading with null as the instance works because the fields are static. OfType drops those
    /// that aren't templates.
    /// </summary>
    private static IEnumerable<Template> WorldTemplates() =>
        typeof(WorldSigns).GetFields().Select(field => field.GetValue(null)).OfType<Template>();

    /// <summary>
    /// The nullable annotations decide: a writable property of a reference type that may not be
    /// null, but is, was forgotten. Properties declared as nullable may stay empty.
    /// </summary>
    private IEnumerable<string> Forgotten(UiView view) => view.GetType().GetProperties()
        .Where(property => property is { CanWrite: true, PropertyType.IsValueType: false }
            && property.DeclaringType!.IsAssignableTo(typeof(UiView))
            && _nullability.Create(property).WriteState == NullabilityState.NotNull
            && property.GetValue(view) is null)
        .Select(property => property.Name);
}
