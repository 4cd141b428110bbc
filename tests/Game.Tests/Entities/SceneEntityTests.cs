/*
 * Checks the tie between scene objects and game entities: how buildings, heroes, collectables and
 * single roles get their entity, and how the end of one side reaches the other. A test places
 * components on the stage, links them or lets them create an entity, ends one side and runs frames
 * until the other has followed. The contexts and the container come from LevelWorld, and callbacks
 * report through its Events list.
 */
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Harvest;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.Tests.Entities;

public sealed class SceneEntityTests : LevelWorld
{
    [Fact]
    public void A_building_is_one_entity_with_all_its_roles_in_their_order()
    {
        Container.Bind(Fake.For<ILocalizationSetter>());
        var ballista = new OcBallista();
        var forge = new OcForgeZone();
        var building = Place(CreateHut(), forge, ballista);
        var componentIndexes = new List<int>();
        // Subscribed before CreateEntity, because the order of components can be observed only
        // while they are being added. The handler notes the index of each one, which is turned
        // into a name below.
        Contexts.Game.EntityCreated += entity => entity.ComponentAdded += (_, index, _) => componentIndexes.Add(index);

        building.CreateEntity(Contexts.Game, Container);

        var entity = Assert.Single(Contexts.Game.GetEntities());
        Assert.Equal(["BuildingView", "Transform", "ForgeZone", "Ballista"],
            componentIndexes.Select(index => GameComponentsLookup.ComponentNames[index]));
        Assert.Same(building, entity.Building);
        Assert.Same(ballista, entity.Ballista.Data);
        Assert.True(entity.ForgeZone.CanProduce);
        // The link goes both ways: the entity holds the role's data, and the role knows its
        // entity.
        Assert.Same(entity, ballista.Entity);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Building_and_entity_end_together(bool endsWithEntity)
    {
        var building = Place(CreateHut());
        building.CreateEntity(Contexts.Game, Container);

        // The end starts on one side only, either by the flag on the entity or by destroying the
        // scene object. The assertions are the same for both.
        if (endsWithEntity)
            building.Entity.IsDestroyed = true;
        else
            building.Object.Destroy();

        // Two frames give the end time to pass from one side to the other and through the cleanup.
        RunFrame();
        RunFrame();

        Assert.False(building.Exists());
        Assert.Empty(Contexts.Game.GetEntities());
    }

    [Fact]
    public void A_building_that_was_never_switched_on_takes_its_entity_along_too()
    {
        var building = CreateHut();
        // The object is inactive from the start, so this covers a building whose end can't rely on
        // its having been active once.
        Loop.Stage.Add(new SceneObject { Active = false, Components = { building } });
        building.CreateEntity(Contexts.Game, Container);

        building.Object.Destroy();
        RunFrame();
        RunFrame();

        Assert.Empty(Contexts.Game.GetEntities());
    }

    [Fact]
    public void The_player_flag_is_removed_together_with_the_hero()
    {
        var hero = Place(new CharacterView());
        // The tag has to be set before CreateEntity, which makes the entity of a hero with this
        // tag the player.
        hero.Object.Tag = CharactersHelper.MainPlayerTag;
        hero.CreateEntity(Contexts.Game, Container);
        Assert.Same(hero.Entity, Contexts.Game.PlayerEntity);

        // No frame runs after this, so both the removal of the flag and the mark on the entity
        // must happen within Unlink itself.
        hero.Unlink();

        Assert.False(Contexts.Game.IsPlayer);
        Assert.True(hero.Entity.IsDestroyed);
    }

    [Fact]
    public void A_collectable_becomes_an_entity_with_its_enabled_features()
    {
        var ring = new Ring();
        // Only one feature is enabled, so the entity must get its component and not, for example,
        // the one for dropping items.
        var collectable = new CollectableObject
        {
            DestroyWhenPlayerStayTime =
            {
                Enabled = true,
                Values = new DestroyWhenPlayerStayTimeValues
                {
                    View = new DestroyWhenPlayerStayTimeCv
                    {
                        ProgressView = ring,
                        OnPlayerNearby = () => Events.Add("player nearby"),
                    },
                },
            },
            OnEntityCreateEvents = () => Events.Add("created"),
            OnEntityDestroyEvents = () => Events.Add("destroyed"),
        };
        Place(collectable);
        var entity = Contexts.Game.CreateEntity();
        collectable.Link(entity);

        Assert.Same(collectable.Transform, entity.Transform.Value);
        Assert.False(entity.HasDropItemOnDestroy);

        var values = entity.DestroyWhenPlayerStayTime.Values;
        Assert.Same(collectable.DestroyWhenPlayerStayTime.Values, values);

        // Changing the value calls OnPlayerNearby at once, without a frame. One second fills half
        // of the ring; the test sets no duration, so the expected 0.5 rests on the default one.
        values.IsPlayerNearby.Value = true;
        values.TimeElapsedS = 1;
        Assert.Equal(0.5f, ring.Progress);

        // The frame that follows must report the end, destroy the scene object and dispose the
        // values, in addition to removing the entity.
        entity.IsDestroyed = true;
        RunFrame();
        Assert.Equal(["created", "player nearby", "destroyed"], Events);
        Assert.False(collectable.Exists());
        Assert.True(values.IsPlayerNearby.IsDisposed);
    }

    [Fact]
    public void A_presenter_can_outlive_its_entity_and_leave_it_behind()
    {
        // With AutoDestroy off, the sign stays when its entity ends and can be linked to the next
        // one.
        var sign = Place(new EntityPresent { AutoDestroy = false });
        sign.Link(Contexts.Game.CreateEntity());
        Contexts.Game.GetEntities()[0].IsDestroyed = true;
        RunFrame();
        Assert.True(sign.Exists());

        var survivor = Contexts.Game.CreateEntity();
        sign.Link(survivor);
        // The other direction: destroying the sign must not mark the entity it was linked to, even
        // after two frames.
        sign.Object.Destroy();
        RunFrame();
        RunFrame();
        Assert.True(survivor.IsEnabled);
    }

    [Fact]
    public void Entities_end_without_events_when_their_level_is_left()
    {
        Place(new EntityPresent { OnEntityDestroyEvents = () => Events.Add("gone") }).Link(Contexts.Game.CreateEntity());
        // The contexts are reset before the objects of the scenes are destroyed. When the
        // presenter goes, its entity is already gone, so "gone" isn't reported.
        Loop.Stage.Catalog.Add("rules", scene => scene.DisposeBeforeObjects(Disposable.Create(Contexts.Reset)));
        Loop.Stage.Catalog.Add("island", static _ => { });
        Loop.Stage.Load("rules", SceneMode.Add);

        // Loading without SceneMode.Add replaces the loaded scenes, which triggers the reset
        // registered for "rules".
        Loop.Stage.Load("island");

        Assert.Empty(Contexts.Game.GetEntities());
        Assert.Empty(Events);
    }

    [Fact]
    public void A_single_role_without_a_building_gets_an_entity_with_its_own_component()
    {
        var zone = new OcCurrenciesExchange();
        var maker = Place(new SceneObjectComponentInject(), zone, new OcCashier());

        // Injection alone creates the entity. Of the two roles on the object, the first one
        // supplies the component and the cashier is left out.
        Container.Inject(maker);

        var entity = Assert.Single(Contexts.Game.GetEntities());
        Assert.Same(zone.Component, entity.CurrenciesExchange);
        Assert.False(entity.HasCashier);
    }

    [Fact]
    public void Views_gather_on_the_entity_in_one_list()
    {
        var role = new OcCashier { Entity = Contexts.Game.CreateEntity() };
        var first = new UiView();
        var second = new UiView();

        // A null view is ignored and doesn't even create an empty list.
        role.AddUiView(null);
        Assert.False(role.Entity.HasUiViews);

        role.AddUiView(first);
        role.AddUiView(second);

        Assert.Equal([first, second], role.Entity.UiViews.Value);
    }

    /// <summary>
    /// A building with just a name and a level view; tests add roles by placing them on the same
    /// object.
    /// </summary>
    private static BuildingView CreateHut() => new()
    {
        BuildingData = new BuildingData { Name = "Hut" },
        LevelView = new LevelView(),
    };

    /// <summary>
    /// Keeps the last progress it was given, so that a test can read it.
    /// </summary>
    private sealed class Ring : IProgressView
    {
        public bool IsVisible { get; set; }

        public float Progress { get; set; }
    }
}
