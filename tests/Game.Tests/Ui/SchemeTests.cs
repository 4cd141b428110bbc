/*
 * Tests a scheme, a group of presenters that is hidden, searched and moved to the front as one.
 * The constructor opens two member views and adds a third view that isn't a member, so that a
 * change of order becomes visible. TopScheme is bound last, as its Initialize adds the presenters
 * that Open has registered.
 */
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class SchemeTests : IDisposable
{
    private readonly ScreenStage _stage = new();
    private readonly TopScheme _top;

    public SchemeTests()
    {
        _stage.Open<BalanceView, BalancePresenter>(static () => new BalanceView().Sized(200, 50));
        _stage.Open<GearView, GearPresenter>(static () => new GearView().Sized(50, 50));
        _stage.Canvas.Object.Children.Add(new UiView().Sized(50, 50).Object);

        _stage.Container.Bind<TopScheme>();
        _top = _stage.Container.Get<TopScheme>();
    }

    /// <summary>Types of all views, from the back to the front.</summary>
    private string[] ViewOrder => [.. _stage.Canvas.Object.Children.Select(static child => child.Get<UiView>()!.GetType().Name)];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void An_open_member_is_found()
    {
        // Starts without an open member, so that the presenter found below can only be the one
        // shown in between.
        _top.Hide(withAnimation: false);
        Assert.False(_top.HasShowAny(out _));

        _stage.Container.Get<GearPresenter>().Show();
        Assert.True(_top.HasShowAny(out var openPresenter));
        Assert.IsType<GearPresenter>(openPresenter);
    }

    [Fact]
    public void Members_come_to_the_front_in_their_order_and_return_to_their_index()
    {
        Assert.Equal(["BalanceView", "GearView", "UiView"], ViewOrder);

        // Moving BalanceView leaves GearView, UiView, BalanceView. GearView is thus at index 0
        // when its turn comes, the same index that BalanceView had.
        _top.SetAsLastSibling();
        Assert.Equal(["UiView", "BalanceView", "GearView"], ViewOrder);

        // Each was the first child just before it was moved. Both return to the front of the list, the last one before the other.
        _top.RestoreSibling();
        Assert.Equal(["GearView", "BalanceView", "UiView"], ViewOrder);
    }

    private sealed class BalanceView : UiView;

    private sealed class GearView : UiView;

    private sealed class BalancePresenter : UiPresenter<BalanceView>;

    private sealed class GearPresenter : UiPresenter<GearView>;

    private sealed class TopScheme : UiSchemeBuilder
    {
        public override void Initialize()
        {
            // The order of these calls is the order in which members are moved and restored.
            AddPresenter<BalancePresenter>();
            AddPresenter<GearPresenter>();
        }
    }
}
