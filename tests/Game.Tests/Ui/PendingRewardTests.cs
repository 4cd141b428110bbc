/*
 * Tests that gifts wait for the level to be ready and then appear in one popup, each after the one
 * before it has closed. The tests request gifts through ShowGift, fire the level signal, click the
 * close button and let virtual time pass. The callbacks fill a list that shows which gifts are
 * finished, and in which order.
 */
using Game.Equipment;
using Game.UiViews;
using Game.World;

namespace Game.Tests.Ui;

public sealed class PendingRewardTests : IDisposable
{
    private readonly ScreenStage _stage = new();
    private readonly List<string> _closed = [];
    private readonly UiCharItemReceivedInfoViewPresenter _popup;

    public PendingRewardTests()
    {
        // These bindings have to come before Open, which starts the container and gets the
        // presenter from it.
        _stage.Container.Bind(Fake.For<IInventoryItemsProvider>());
        _stage.Container.Bind(Fake.For<ISkinsController>());
        _stage.Container.Bind(Fake.For<ITargetCameraController>());
        _stage.Container.Bind<PresentationQueue>();
        _popup = _stage.Open<UiCharItemReceivedInfoView, UiCharItemReceivedInfoViewPresenter>(CreateView);
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(0.05)]
    public void Gifts_are_shown_one_after_the_other_once_the_player_sees_the_level(double secondsAfterClosing)
    {
        ShowGift("first");
        _stage.Play(5);
        // Five seconds change nothing, so it is the signal below that opens the popup, not the
        // passing of time.
        Assert.False(_popup.IsShow());

        _stage.Container.Signals.Fire<SignalLevelPrepareComplete>();
        _stage.Play(1);

        // The second gift arrives while the first one is still open, or while it fades out.
        if (secondsAfterClosing == 0)
            ShowGift("second");

        _popup.View.ButtonClose.Click();
        _stage.Play(secondsAfterClosing);
        if (secondsAfterClosing > 0)
            ShowGift("second");

        _stage.Play(1);
        Assert.Equal(["first"], _closed);
        // The popup is open again without a further call, now with the second gift, whose callback
        // hasn't run yet.
        Assert.True(_popup.IsShow());

        _popup.View.ButtonClose.Click();
        _stage.Play(1);
        Assert.Equal(["first", "second"], _closed);
        Assert.False(_popup.IsShow());
    }

    private void ShowGift(string gift) => _popup.OpenShowMerge(gift, () => _closed.Add(gift));

    private static UiCharItemReceivedInfoView CreateView()
    {
        // The view exists before its layout because its parts are assigned within the argument
        // list: each part becomes a child and a property of the view in one step. The templates
        // make empty objects, as no test looks at the items.
        var view = new UiCharItemReceivedInfoView { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            view.Body = new Box().RectOf(),
            view.ButtonClose = new Button(),
            view.Scrollbar = new ScrollView().With(new Box()),
            view.CollectionSlotInventoryCells = new() { CollectionTemplate = new("Item", () => new SceneObject()) },
            view.CollectionSlotCurrency = new() { CollectionTemplate = new("Amount", () => new SceneObject()) });
    }
}
