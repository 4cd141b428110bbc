using Game.Ui;
using R3;

namespace Game.Tests.Ui;

public sealed class ListTests : IDisposable
{
    private readonly ScreenStage _stage = new(("hurry", "Faster", "Schneller"));
    private readonly UiCollection<Row> _list = new() { CollectionTemplate = new Template<Row>("Row", Row.Lay) };

    public ListTests()
    {
        _stage.Canvas.With(new Column().Sized(400, 800).And(_list));
        _stage.Container.Start();
        _stage.Container.Inject(_list);
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Items_are_used_again_in_the_order_in_which_they_are_added()
    {
        var first = Add("a", "b", "c");
        _list.Clear();
        Assert.Equal(0, _list.Count());
        Assert.Equal(3, _list.GetPoolCount());

        var second = Add("d", "e", "f", "g");
        Assert.Equal(first, second[..3]);
        Assert.Equal(["d", "e", "f", "g"], Seen());
        Assert.Equal(2, first[0].Resets);

        _list.ReturnItem(second[1]);
        Assert.Equal(["d", "f", "g"], Seen());
        Assert.Equal([second[1]], Add("h"));
    }

    [Fact]
    public void What_listened_to_an_item_is_gone_when_the_list_is_filled_anew()
    {
        var clicks = new List<string>();
        _stage.Container.Signals.Subscribe<SignalButtonClick>(() => clicks.Add("sound"));
        var item = Add("a")[0];
        item.Button.Clicked.Subscribe(_ => clicks.Add("a")).EndWith(item.Object);
        item.Button.Click();
        _list.Clear();
        Add("b")[0].Button.Click();

        Assert.Equal(["sound", "a", "sound"], clicks);
    }

    [Fact]
    public void A_long_list_grows_over_the_frames()
    {
        var isComplete = false;
        _list.AddItemsAsync(Enumerable.Range(0, 4), (number, row) => row.Caption = $"{number}", () => isComplete = true, 2);

        // A second request is ignored while the list is being filled.
        _list.AddItemsAsync([7], (_, row) => row.Caption = "other");
        var seen = new List<(int, bool)>();
        for (var i = 0; i < 3; i++)
        {
            _stage.Loop.RunVirtual(1 / 30.0);
            seen.Add((_list.Count(), isComplete));
        }

        Assert.Equal([(2, false), (4, false), (4, true)], seen);
        Assert.Equal(["0", "1", "2", "3"], Seen());
    }

    [Fact]
    public void What_is_taken_out_never_comes_back()
    {
        var rows = Add("a", "b");
        _list.RemoveItem(rows[0]);
        _list.Clear();

        Assert.Equal([rows[1]], Add("c"));
        Assert.True(rows[0].Object.IsDestroyed);
    }

    [Fact]
    public void A_view_within_an_item_speaks_the_players_language_too()
    {
        var word = Add("a")[0].Timer.Word;
        Assert.Equal("Faster", word.Value);

        _stage.Texts.ChangeLanguage("German");
        Assert.Equal("Schneller", word.Value);
    }

    private Row[] Add(params string[] captions) => [.. captions.Select(caption =>
    {
        var row = _list.AddItem();
        row.Caption = caption;
        return row;
    })];

    private IEnumerable<string> Seen() =>
        _list.Object.Children.Where(child => child.Active).Select(child => child.Get<Row>()!.Caption);

    private sealed class Row : UiView
    {
        public Button Button { get; } = new();

        public Timer Timer { get; } = new();

        public string Caption { get; set; } = "";

        public int Resets { get; private set; }

        public static SceneObject Lay()
        {
            var row = new Row();
            return row.Sized(300, 60).With(row.Button.Sized(60, 60).And(new Image()), row.Timer.Sized(60, 20)).Object;
        }

        public override void ResetItemState() => Resets++;
    }

    private sealed class Timer : UiView
    {
        public Timer() => Localize(Word, "hurry");

        public Text Word { get; } = new();
    }
}
