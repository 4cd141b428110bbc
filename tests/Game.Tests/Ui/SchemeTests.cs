using Game.Ui;

namespace Game.Tests.Ui;

public sealed class SchemeTests : IDisposable
{
    private readonly ScreenStage _stage = new();
    private readonly TopScheme _top;

    public SchemeTests()
    {
        _stage.Open<PurseView, PursePresenter>(static () => new PurseView().Sized(200, 50));
        _stage.Open<GearView, GearPresenter>(static () => new GearView().Sized(50, 50));
        _stage.Canvas.Object.Children.Add(new UiView().Sized(50, 50).Object);
        _stage.Container.Bind<TopScheme>();
        _top = _stage.Container.Get<TopScheme>();
    }

    private string[] Order => [.. _stage.Canvas.Object.Children.Select(static child => child.Get<UiView>()!.GetType().Name)];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_first_that_is_open_is_found()
    {
        _top.Hide(withAnimation: false);
        Assert.False(_top.HasShowAny(out _));

        _stage.Container.Get<GearPresenter>().Show();
        Assert.True(_top.HasShowAny(out var open));
        Assert.IsType<GearPresenter>(open);
    }

    [Fact]
    public void Members_come_to_the_front_in_their_order_and_one_goes_back_exactly()
    {
        Assert.Equal(["PurseView", "GearView", "UiView"], Order);

        _top.SetAsLastSibling();
        Assert.Equal(["UiView", "PurseView", "GearView"], Order);

        // Both were the first child just before they were moved.
        _top.RestoreSibling();
        Assert.Equal(["GearView", "PurseView", "UiView"], Order);
    }

    private sealed class PurseView : UiView;

    private sealed class GearView : UiView;

    private sealed class PursePresenter : UiPresenter<PurseView>;

    private sealed class GearPresenter : UiPresenter<GearView>;

    private sealed class TopScheme : UiSchemeBuilder
    {
        public override void Initialize()
        {
            AddPresenter<PursePresenter>();
            AddPresenter<GearPresenter>();
        }
    }
}
