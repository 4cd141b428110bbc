using Game.Entities;
using Game.Ui;
using R3;

namespace Game.Tests.Entities;

public sealed class ScreenViewTests : LevelWorld
{
    [Fact]
    public void A_view_follows_one_offer_after_another()
    {
        var view = Place(new OfferButton(Said));
        var gold = AddOffer("gold");
        var wood = AddOffer("wood");

        view.Link(gold);
        Assert.Throws<EntityException>(() => view.Link(wood));

        view.Unlink();
        Assert.Equal(["show gold", "end gold", "let go gold", "clear"], Said);

        Said.Clear();
        view.Link(wood);
        wood.Destroy();
        Assert.Equal(["show wood", "clear"], Said);

        Said.Clear();
        view.Link(gold);
        view.Object.DestroyNow();
        Assert.Equal(["show gold", "end wood", "end gold", "let go gold"], Said);
    }

    [Fact]
    public void The_end_of_an_entity_is_told_once()
    {
        var gold = AddOffer("gold");
        gold.OnDestroyEntityAsObservable().Subscribe(offer => Said.Add($"gone {ReferenceEquals(offer, gold)}"));

        gold.Destroy();
        AddOffer("wood").Destroy();

        Assert.Equal(["gone True"], Said);
    }

    [Fact]
    public void Each_registered_view_gets_a_handler_made_for_its_class()
    {
        var errors = new List<string>();
        void Listen(LogRecord record) => errors.Add(record.Text);
        Log.ToConsole = false;
        Log.Written += Listen;
        Container.BindGameEntityViewHandler<OfferButton, Handler>();
        AddRule(new ViewsAddedReactiveSystem(Contexts.Game,
            [.. Container.GetAll<IEntityViewHandlerFactory>(), new EntityViewHandlerFactory<OfferButton>(Container)]));
        Contexts.Game.CreateEntity().AddUiViews([new OfferButton(Said), new UiView(), new OfferButton(Said)]);
        RunFrame();
        Log.Written -= Listen;

        Assert.Equal(["handled", "handled"], Said);
        Assert.Equal([$"[ViewsAddedReactiveSystem] Cannot add factory for type: {typeof(OfferButton)}",
            "[ViewsAddedReactiveSystem] No view factory: UiView"], errors);
    }

    private sealed class OfferButton(List<string> said) : LinkableUiView<OfferEntity>
    {
        public List<string> Said => said;

        protected override void Subscribe(OfferEntity entity, Subscriptions unsubscribeEvent)
        {
            var id = entity.Guid.Value;
            said.Add($"show {id}");
            unsubscribeEvent.Add(() => said.Add($"end {id}"));
        }

        protected override void OnUnsubscribe(OfferEntity entity) => said.Add($"let go {entity.Guid.Value}");

        protected override void OnClear() => said.Add("clear");
    }

    private sealed class Handler : AGameEntityViewHandler<OfferButton>
    {
        private bool _isUsed;

        public override void Initialize(GameEntity entity, OfferButton view)
        {
            view.Said.Add(_isUsed ? "handled again" : "handled");
            _isUsed = true;
        }
    }
}
