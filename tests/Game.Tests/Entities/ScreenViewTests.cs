/*
 * Checks how views on the screen follow entities: linking, unlinking, the end of either side, and
 * the handlers that are made for registered views. OfferButton writes each of its callbacks to
 * Events, so the tests compare the exact sequence.
 */
using Game.Entities;
using Game.Ui;
using R3;

namespace Game.Tests.Entities;

public sealed class ScreenViewTests : LevelWorld
{
    [Fact]
    public void A_view_follows_one_offer_after_another()
    {
        var view = Place(new OfferButton(Events));
        var gold = AddOffer("gold");
        var wood = AddOffer("wood");

        view.Link(gold);
        // A linked view refuses a second entity and keeps the first: nothing about wood appears in
        // the list below.
        Assert.Throws<EntityException>(() => view.Link(wood));

        view.Unlink();
        Assert.Equal(["show gold", "end gold", "let go gold", "clear"], Events);

        Events.Clear();
        view.Link(wood);
        // When the entity ends, the view is cleared, but the subscription made for wood isn't
        // ended yet. It ends when the view is destroyed, hence "end wood" in the last list.
        wood.Destroy();
        Assert.Equal(["show wood", "clear"], Events);

        Events.Clear();
        view.Link(gold);
        view.Object.DestroyNow();
        Assert.Equal(["show gold", "end wood", "end gold", "let go gold"], Events);
    }

    [Fact]
    public void The_end_of_an_entity_is_told_once()
    {
        var gold = AddOffer("gold");
        gold.OnDestroyEntityAsObservable().Subscribe(offer => Events.Add($"gone {ReferenceEquals(offer, gold)}"));

        gold.Destroy();
        // The second offer ends after the first, so a subscription that outlived gold would add
        // another line.
        AddOffer("wood").Destroy();

        Assert.Equal(["gone True"], Events);
    }

    [Fact]
    public void Each_registered_view_gets_a_handler_made_for_its_class()
    {
        using var log = new LogRecorder();
        Container.BindGameEntityViewHandler<OfferButton, Handler>();
        // The second factory is for a class that already has one, so it is refused with a log
        // entry. The plain UiView has no factory and is only logged.
        AddSystem(new ViewsAddedReactiveSystem(Contexts.Game,
            [.. Container.GetAll<IEntityViewHandlerFactory>(), new EntityViewHandlerFactory<OfferButton>(Container)]));
        Contexts.Game.CreateEntity().AddUiViews([new OfferButton(Events), new UiView(), new OfferButton(Events)]);
        RunFrame();

        Assert.Equal(["handled", "handled"], Events);
        Assert.Equal(
        [
            $"[ViewsAddedReactiveSystem] Cannot add factory for type: {typeof(OfferButton)}",
            "[ViewsAddedReactiveSystem] No view factory: UiView",
        ], log.Texts);
    }

    private sealed class OfferButton(List<string> events) : LinkableUiView<OfferEntity>
    {
        public List<string> Events => events;

        protected override void Subscribe(OfferEntity entity, Subscriptions unsubscribeEvent)
        {
            // Read now and kept, because the subscription may end after the entity was destroyed,
            // as with wood.
            var id = entity.Guid.Value;
            events.Add($"show {id}");
            unsubscribeEvent.Add(() => events.Add($"end {id}"));
        }

        protected override void OnUnsubscribe(OfferEntity entity) => events.Add($"let go {entity.Guid.Value}");

        protected override void OnClear() => events.Add("clear");
    }

    private sealed class Handler : AGameEntityViewHandler<OfferButton>
    {
        /// <summary>
        /// Tells a fresh handler from a shared one: a handler used for two views would report
        /// "handled again".
        /// </summary>
        private bool _isUsed;

        public override void Initialize(GameEntity entity, OfferButton view)
        {
            view.Events.Add(_isUsed ? "handled again" : "handled");
            _isUsed = true;
        }
    }
}
