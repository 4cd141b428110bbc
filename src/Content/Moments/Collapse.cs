using Content.Clips;
using Game.Units;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>
/// The model of a building that has just been beaten: it sinks in a cloud of dust, its loose parts fly off, and all is gone.
/// Whoever has nobody left to fight there cheers.
/// </summary>
/// <param name="loose">Its other parts.</param>
/// <param name="crash">Leaps up around it.</param>
public sealed class Collapse(IEnumerable<MeshPiece> loose, Template<VfxObject> crash) : SceneComponent
{
    private readonly List<Transform> _flying = [];

    protected override void OnCreated()
    {
        foreach (var piece in loose)
        {
            // No prop: right before the player it has to go with its building.
            _flying.Add(Object.Add(new SceneObject(piece.Mesh.Name)
            {
                Transform = { LocalPosition = piece.Foot },
                Components = { new MeshRenderer(piece.Mesh) },
            }).Transform);
        }
    }

    protected override void OnStart()
    {
        var player = new ClipPlayer();
        Object.Add(player);
        player.Play(BuildingClips.Destroyed, (Object.Parent ?? Object).Destroy);
        crash.Show(Transform.Position);
        foreach (var body in Onlookers.Near(Object))
        {
            if (body.GetInParents<CharacterView>() is { Rival: null })
                body.Get<StateAnimator>()!.SetTrigger("jeer");
        }

        foreach (var part in _flying)
        {
            var way = (part.Position - Transform.Position) with { Y = 0 } + new Vector3(0, 0, 0.01f);
            var chance = Chance.Offset(part.LocalPosition, 1);
            part.Fling(Vector3.Normalize(way) * 3 + new Vector3(0, 4 + chance.Y, 0), chance * 260, Transform.Position.Y);
        }
    }
}
