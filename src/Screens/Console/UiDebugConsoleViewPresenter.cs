using Game.Ui;
using R3;

namespace Game.UiViews.Console;

/// <summary>Opens with F1, with a touch of three fingers or with a button of the HUD, and remembers the last page.</summary>
public sealed class UiDebugConsoleViewPresenter(IReadOnlyList<IConsolePage> pages, UiSettingsOpenView settingsOpenView,
    GameLoop loop)
    : UiWindowPresenter<UiDebugConsoleView>, ILateTick
{
    /// <summary>Number of fingers that have to touch the screen in the same frame.</summary>
    private const int FingerCount = 3;

    private readonly InputFrame _input = loop.Module<InputDevices>().Now;
    private IConsolePage _page = pages[0];
    private bool _wasKeyDown;
    private int _lastFingerCount;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, () => HideWithAnimation());
        settingsOpenView.DebugBtn.Object.Active = true;
        On(settingsOpenView.DebugBtn, Switch);
        Every(1, () =>
        {
            if (IsShow())
                FillPage();
        });
    }

    public void LateTick()
    {
        var isKeyDown = _input.KeysDown.Contains(Key.F1);
        var fingerCount = _input.Pointers.Count(static finger => finger.IsDown);
        var isKeyPressed = isKeyDown && !_wasKeyDown;
        var isTouched = fingerCount == FingerCount && _lastFingerCount == 0;
        if (isKeyPressed || (isTouched && !IsShow()))
            Switch();

        _wasKeyDown = isKeyDown;
        _lastFingerCount = fingerCount;
    }

    public void Switch()
    {
        if (IsShow())
        {
            HideWithAnimation();
            return;
        }

        ShowWithAnimation();
        Fill(_view.Pages, pages.Select(page => new ConsoleEntry(page.Name, () => _page = page)));
        FillPage();
    }

    private void FillPage() => Fill(_view.Entries, _page.GetEntries());

    /// <summary>Reuses the buttons if their number hasn't changed, so that an update doesn't interrupt a click.</summary>
    private void Fill(UiCollection<UiDebugEntryView> list, IEnumerable<ConsoleEntry> source)
    {
        ConsoleEntry[] entries = [.. source];
        if (list.Count() != entries.Length)
        {
            list.Clear();
            foreach (var _ in entries)
                AddButton(list);
        }

        foreach (var (item, entry) in list.GetItems().Zip(entries))
        {
            item.Entry = entry;
            item.Caption.Value = entry.Caption;
        }
    }

    private void AddButton(UiCollection<UiDebugEntryView> list)
    {
        var item = list.AddItem();
        item.Button.Clicked.Subscribe(_ => Press(item.Entry!)).EndWith(item.Object);
    }

    private void Press(ConsoleEntry entry)
    {
        if (entry.ClosesConsole)
            HideWithAnimation();
        entry.Press(_view.Input.Value.Trim());

        // The entry may have loaded another level, which destroys the console.
        if (_view.Exists())
            FillPage();
    }
}
