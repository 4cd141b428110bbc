using Engine.Composition;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;
using Libs.OpenUI;
using R3;

namespace Game.UiViews.Console;

/// <summary>Opens with F1 or three fingers, on the page that was read last.</summary>
public sealed class UiDebugConsoleViewPresenter(IReadOnlyList<IConsolePage> pages, GameLoop loop)
    : UiWindowPresenter<UiDebugConsoleView>, ILateTick
{
    private const int Fingers = 3;

    private readonly InputFrame _input = loop.Module<InputDevices>().Now;
    private IConsolePage _page = pages[0];
    private bool _wasAsked;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        foreach (var page in pages)
        {
            page.Changed += () =>
            {
                if (page == _page && _view.Exists() && IsShow())
                    FillPage();
            };
        }

        _view.ButtonClose.Clicked.Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
    }

    public void LateTick()
    {
        var isAsked = _input.KeysDown.Contains(Key.F1) || _input.Pointers.Count(static finger => finger.IsDown) == Fingers;
        if (isAsked && !_wasAsked)
            Switch();
        _wasAsked = isAsked;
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

    private void Fill(UiCollection<UiDebugEntryView> list, IEnumerable<ConsoleEntry> entries)
    {
        list.Clear();
        foreach (var entry in entries)
        {
            var item = list.AddItem();
            item.Caption.Value = entry.Caption;
            item.Button.Clicked.Subscribe(_ =>
            {
                entry.Press(_view.Input.Value.Trim());
                // Some leave the level, and the console with it.
                if (_view.Exists())
                    FillPage();
            }).EndWith(item.Object);
        }
    }
}
