/*
 * Tests how UiCollection hands out rows made from a template: pooling, resetting, removal, filling
 * over several frames and translation of nested views. The constructor places the list on the
 * stage's canvas and starts the container before it injects the list. The tests add rows through
 * Add and read the result back from the scene with GetVisibleCaptions.
 */
using Game.Ui;
using R3;

namespace Game.Tests.Ui;

public sealed class ListTests : IDisposable
{
    private readonly ScreenStage _stage = new(("hurry", "Faster", "Schneller"));
    private readonly UiCollection<Row> _list = new() { CollectionTemplate = new Template<Row>("Row", Row.Create) };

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
        // The three pooled rows come back in their former order, and only the fourth has to be
        // created.
        Assert.Equal(first, second[..3]);
        Assert.Equal(["d", "e", "f", "g"], GetVisibleCaptions());
        // The row has been handed out twice and cleared once, which makes two resets in total.
        Assert.Equal(2, first[0].Resets);

        _list.ReturnItem(second[1]);
        Assert.Equal(["d", "f", "g"], GetVisibleCaptions());
        // The second batch emptied the pool, so the row that was just returned is the only one
        // available.
        Assert.Equal([second[1]], Add("h"));
    }

    [Fact]
    public void Subscriptions_to_an_item_end_when_the_list_is_cleared()
    {
        var clicks = new List<string>();
        _stage.Container.Signals.Subscribe<SignalButtonClick>(() => clicks.Add("sound"));
        var item = Add("a")[0];
        item.Button.Clicked.Subscribe(_ => clicks.Add("a")).EndWith(item.Object);
        item.Button.Click();

        _list.Clear();
        // The pool hands out the same row for "b". A subscription that had survived the clearing
        // would add a second "a" here, while the sound belongs to the button's own signal and
        // comes with both clicks.
        Add("b")[0].Button.Click();

        Assert.Equal(["sound", "a", "sound"], clicks);
    }

    [Fact]
    public void A_long_list_is_filled_over_several_frames()
    {
        var isComplete = false;
        _list.AddItemsAsync(Enumerable.Range(0, 4), static (number, row) => row.Caption = $"{number}",
            () => isComplete = true, countInIteration: 2);

        // A second request is ignored while the list is being filled.
        _list.AddItemsAsync([7], (_, row) => row.Caption = "other");

        var states = new List<(int Count, bool IsComplete)>();
        for (var i = 0; i < 3; i++)
        {
            // Four items at two per iteration give the counts 2 and 4. The completion callback
            // comes one step after the last items, so the loop needs three steps.
            _stage.Loop.RunVirtual(1 / 30.0);
            states.Add((_list.Count(), isComplete));
        }

        Assert.Equal([(2, false), (4, false), (4, true)], states);
        Assert.Equal(["0", "1", "2", "3"], GetVisibleCaptions());
    }

    [Fact]
    public void A_removed_item_is_never_used_again()
    {
        var rows = Add("a", "b");
        _list.RemoveItem(rows[0]);
        _list.Clear();

        // Only rows[1] was still in the list when it was cleared, so it alone can be handed out
        // again.
        Assert.Equal([rows[1]], Add("c"));
        Assert.True(rows[0].Object.IsDestroyed);
    }

    [Fact]
    public void A_view_within_an_item_speaks_the_players_language_too()
    {
        // The text is in a Timer below the row, and the row is made after the list was injected.
        // The translation has to reach views that are created later and deeper in the hierarchy.
        var word = Add("a")[0].Timer.Word;
        Assert.Equal("Faster", word.Value);

        _stage.Texts.ChangeLanguage("German");
        Assert.Equal("Schneller", word.Value);
    }

    private Row[] Add(params string[] captions)
    {
        var rows = new Row[captions.Length];
        for (var i = 0; i < rows.Length; i++)
        {
            // A reused row still has the caption of its last use until the next line replaces it.
            rows[i] = _list.AddItem();
            rows[i].Caption = captions[i];
        }

        return rows;
    }

    /// <summary>
    /// Reads the scene rather than the list's own count, and so checks the child order and the
    /// Active flag that the list gives its rows.
    /// </summary>
    private IEnumerable<string> GetVisibleCaptions() =>
        _list.Object.Children.Where(child => child.Active).Select(child => child.Get<Row>()!.Caption);

    private sealed class Row : UiView
    {
        public Button Button { get; } = new();

        public Timer Timer { get; } = new();

        public string Caption { get; set; } = "";

        public int Resets { get; private set; }

        public static SceneObject Create()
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
