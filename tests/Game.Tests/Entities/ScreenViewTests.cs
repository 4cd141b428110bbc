using Engine.Entities;
using Game.Entities;

namespace Game.Tests.Entities;

public sealed class ScreenViewTests : LevelWorld
{
    [Fact]
    public void A_view_follows_one_offer_after_another()
    {
        var view = Place(new OfferButton(Said));
        var (gold, wood) = (AddOffer("gold"), AddOffer("wood"));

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

    private sealed class OfferButton(List<string> said) : LinkableUiView<OfferEntity>
    {
        protected override void Subscribe(OfferEntity entity, UnsubscribeEvent unsubscribeEvent)
        {
            var id = entity.Guid.Value;
            said.Add($"show {id}");
            unsubscribeEvent.Add(() => said.Add($"end {id}"));
        }

        protected override void OnUnsubscribe(OfferEntity entity) => said.Add($"let go {entity.Guid.Value}");

        protected override void OnClear() => said.Add("clear");
    }
}
