/*
 * Gives tests a game loop, a container and a set of contexts, joined as in a running level.
 * Changes made by a test wait for RunFrame, which first updates the event systems and then cleans
 * up.
 */
using Engine.Composition;
using Engine.Loop;
using Engine.Scenes;

namespace Game.Tests.EcsCore;

/// <summary>A running loop whose frames end with the cleanup of entities, as in a level.</summary>
public abstract class LevelWorld : IDisposable
{
    protected LevelWorld()
    {
        // The loop comes first, because the container is built on its stage. The fixed date keeps
        // tests independent of today.
        Loop = new GameLoop(new DateTime(2030, 1, 1));
        Container = new Container(Loop.Stage.Active);
        Systems.Add(new GameEventSystems(Contexts.Game)).Add(new BuffEventSystems(Contexts.Buff))
            .Add(new OfferEventSystems(Contexts.Offer)).Add(new GameCleanupSystems(Contexts.Game))
            .Add(new OfferCleanupSystems(Contexts.Offer)).Add(new BuffCleanupSystems(Contexts.Buff));
        Loop.On(LoopPhase.Tick, Systems.Update);
        // Cleanup comes in a later phase than Update, so listeners can still read an entity that
        // is removed in the same frame.
        Loop.On(LoopPhase.LateTick, Systems.Cleanup);
    }

    protected GameLoop Loop { get; }

    protected Container Container { get; }

    protected Contexts Contexts { get; } = new();

    protected Feature Systems { get; } = new();

    /// <summary>What happened, in order.</summary>
    protected List<string> Said { get; } = [];

    public void Dispose()
    {
        Loop.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Puts all components on the object before it enters the stage, so none of them arrives there
    /// without the others.
    /// </summary>
    protected T Place<T>(T component, params SceneComponent[] others) where T : SceneComponent
    {
        var placed = new SceneObject(typeof(T).Name);
        placed.Add(component);
        foreach (var other in others)
            placed.Add(other);
        Loop.Stage.Add(placed);
        return component;
    }

    protected OfferEntity AddOffer(string id)
    {
        var offer = Contexts.Offer.CreateEntity();
        offer.AddGuid(id);
        return offer;
    }

    protected void RunFrame() => Loop.RunFrame(1.0 / 30);
}
