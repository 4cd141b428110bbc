/*
 * Sends the leader towards the target that HasTargetSquad picks, again and again while there are
 * enemies.
 */
using System.Numerics;
using Game.Utils;

namespace Game.Models.Formation;

/// <summary>Leads the soldiers of an island who belong to no other formation.</summary>
public class LeaderSquadFormation : MarchingFormation
{
    public void SetTargetToEnemies()
    {
        HasTargetSquad(out var target);
        SetDestination(target);
    }

    public void SetDestination(Vector3 point)
    {
        // An agent off the ground gets no path: the formation is only put on the mesh, and the
        // point isn't kept for later.
        if (Agent is { IsOnGround: true } agent)
            agent.SetDestination(point);
        else
            CharactersHelper.SetOnNavMeshPosition(Transform);
    }

    protected override void OnUpdate()
    {
        if (CharactersController is { Enemies.Count: > 0 } && Clock.EveryThirtieths(30))
            SetTargetToEnemies();
    }
}
