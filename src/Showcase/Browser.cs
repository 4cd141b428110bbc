using Content.Theme;
using R3;

namespace Showcase;

/// <summary>The list of all exhibits, and buttons for the steps of the open one.</summary>
public sealed class Browser : SceneComponent
{
    private const int InFrontOfAll = 1000;

    private readonly Column _list = new() { Spacing = 6, Stretches = true, Padding = new Margins(0, 8) };
    private readonly GridLayout _steps = new() { CellSize = new(230, 62), Spacing = new(8), Alignment = Side.Bottom };
    private readonly Image _panel = new(Panels.SheetBox);
    private readonly ToggleGroup _group = new();
    private readonly ScrollView _view = new();

    /// <summary>Opens the browser, which stays open when another exhibit is chosen.</summary>
    public static Browser Open(Stage stage, Exhibit first)
    {
        var browser = new Browser();
        var canvas = browser.Build();
        stage.MakeLasting(canvas.Object);
        browser.Choose(first);
        return browser;
    }

    public void Choose(Exhibit exhibit)
    {
        exhibit.Open(Object.Stage);
        foreach (var toggle in _group.Toggles)
        {
            toggle.IsOn = toggle.Object.Name == exhibit.Name;
            if (toggle.IsOn)
                _view.Reveal(toggle.Rect);
        }

        while (_steps.Object.Children.Count > 0)
            _steps.Object.Children[0].Destroy();
        foreach (var step in exhibit.Steps())
        {
            var button = Buttons.WithText(Tone.Neutral, step.Name, 24);
            button.Clicked.Subscribe(_ => step.Do());
            _steps.With(button);
        }
    }

    private Canvas Build()
    {
        var open = Buttons.WithSign(Tone.Neutral, UiIcons.Search, 64).At(Side.TopLeft, 12, -12);
        open.Clicked.Subscribe(_ => _panel.Object.Active = !_panel.Object.Active);
        foreach (var group in ExhibitCatalog.All().GroupBy(exhibit => exhibit.Group))
        {
            _list.With(Labels.Plain(group.Key, 26).High(48));
            foreach (var exhibit in group)
                _list.With(CreateEntry(exhibit));
        }

        return Canvas.OnScreen("Showcase", InFrontOfAll,
            _steps.Along(Side.Bottom, 0, new Margins(400, 20, 0, 12)).Fitting(Axes.Vertical),
            _panel.Along(Side.Left, 370, new Margins(10, 0, 88, 12)).With(
                new Box().Stretched(new Margins(22, 20, 20, 26)).With(Fields.List(_view.With(_list)))),
            open).And(this);
    }

    private Toggle CreateEntry(Exhibit exhibit)
    {
        var open = new Image(Panels.SlotBox).Stretched();
        var entry = new Toggle { Group = _group, OnLook = open, ScalesOnHover = false }.High(46).Named(exhibit.Name)
            .And(new Image { Color = Engine.Drawing.Color.Clear })
            .With(open, Labels.Plain(ToWords(exhibit.Name), 24).Stretched(new Margins(18, 8, 2, 2)));
        entry.Clicked.Subscribe(_ => Choose(ExhibitCatalog.Get(exhibit.Name)));
        return entry;
    }

    /// <summary>"WoodenDoll" becomes "Wooden doll".</summary>
    private static string ToWords(string name) => string.Concat(name.Select((letter, i) =>
        i > 0 && char.IsUpper(letter) && char.IsLower(name[i - 1]) ? $" {char.ToLowerInvariant(letter)}" : $"{letter}"));
}
