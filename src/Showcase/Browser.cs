/*
 * Shows a panel with all exhibits by group and a row of buttons for the steps of the chosen one.
 * Open builds the canvas, makes it persistent and chooses the first exhibit. From then on, a click
 * on an entry leads back to Choose, which opens the exhibit, marks its entry and replaces the step
 * buttons. Entries and exhibits are matched by name, so exhibit names have to be unique.
 */
using Content.Theme;
using R3;

namespace Showcase;

/// <summary>The list of all exhibits, and buttons for the steps of the open one.</summary>
public sealed class Browser : SceneComponent
{
    private const int CanvasOrder = 1000;

    private readonly Column _exhibitList = new() { Spacing = 6, Stretches = true, Padding = new Margins(0, 8) };
    private readonly GridLayout _stepButtons = new() { CellSize = new(230, 62), Spacing = new(8), Alignment = Side.Bottom };
    private readonly Image _panel = new(Panels.SheetBox);
    private readonly ToggleGroup _toggleGroup = new();
    private readonly ScrollView _scrollView = new();

    /// <summary>Opens the browser, which stays open when another exhibit is chosen.</summary>
    public static Browser Open(Stage stage, Exhibit first)
    {
        // The order is fixed: Build attaches the browser to the canvas, and Choose needs that
        // object and its stage.
        var browser = new Browser();
        var canvas = browser.Build();
        stage.MakePersistent(canvas.Object);
        browser.Choose(first);
        return browser;
    }

    public void Choose(Exhibit exhibit)
    {
        exhibit.Open(Object.Stage);
        foreach (var toggle in _toggleGroup.Toggles)
        {
            // CreateEntry names each toggle after its exhibit, which makes this comparison work.
            // It also marks the right entry when the choice came from code, as with the first
            // exhibit.
            toggle.IsOn = toggle.Object.Name == exhibit.Name;
            if (toggle.IsOn)
                _scrollView.Reveal(toggle.Rect);
        }

        // Takes the first child again and again, because the list shrinks with each Destroy;
        // counting an index upwards would skip every other button.
        while (_stepButtons.Object.Children.Count > 0)
            _stepButtons.Object.Children[0].Destroy();
        // Asked for only after the exhibit was opened, since steps may depend on objects made
        // during its build, as those of MarketHall do.
        foreach (var step in exhibit.Steps())
        {
            var button = Buttons.WithText(Tone.Neutral, step.Name, 24);
            button.Clicked.Subscribe(_ => step.Do());
            _stepButtons.With(button);
        }
    }

    private Canvas Build()
    {
        var toggleListButton = Buttons.WithIcon(Tone.Neutral, UiIcons.Search, 64).At(Side.TopLeft, 12, -12);
        // Hides only the list. The step buttons and this button stay, so the list can be brought
        // back.
        toggleListButton.Clicked.Subscribe(_ => _panel.Object.Active = !_panel.Object.Active);
        // GroupBy keeps the order in which groups first appear, so the catalog decides the order
        // of headings and entries.
        foreach (var group in ExhibitCatalog.All().GroupBy(exhibit => exhibit.Group))
        {
            _exhibitList.With(Labels.Plain(group.Key, 26).High(48));
            foreach (var exhibit in group)
                _exhibitList.With(CreateEntry(exhibit));
        }

        return Canvas.OnScreen("Showcase", CanvasOrder,
            _stepButtons.Along(Side.Bottom, 0, new Margins(400, 20, 0, 12)).Fitting(Axes.Vertical),
            _panel.Along(Side.Left, 370, new Margins(10, 0, 88, 12)).With(
                new Box().Stretched(new Margins(22, 20, 20, 26)).With(Fields.List(_scrollView.With(_exhibitList)))),
            toggleListButton).And(this);
    }

    private Toggle CreateEntry(Exhibit exhibit)
    {
        var openFrame = new Image(Panels.SlotBox).Stretched();

        // Makes the whole entry clickable, and not only its text.
        var clickArea = new Image { Color = Engine.Drawing.Color.Clear };
        var entry = new Toggle { Group = _toggleGroup, OnLook = openFrame, ScalesOnHover = false }.High(46).Named(exhibit.Name)
            .And(clickArea)
            .With(openFrame, Labels.Plain(ToWords(exhibit.Name), 24).Stretched(new Margins(18, 8, 2, 2)));
        // Fetches the exhibit by name at each click instead of keeping the instance that the list
        // was built from.
        entry.Clicked.Subscribe(_ => Choose(ExhibitCatalog.Get(exhibit.Name)));
        return entry;
    }

    /// <summary>"WoodenDoll" becomes "Wooden doll".</summary>
    private static string ToWords(string name) => string.Concat(name.Select((letter, i) =>
        i > 0 && char.IsUpper(letter) && char.IsLower(name[i - 1]) ? $" {char.ToLowerInvariant(letter)}" : $"{letter}"));
}
