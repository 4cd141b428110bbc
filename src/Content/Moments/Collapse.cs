using Content.Clips;
using Game.Units;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>
/// The model of a building that has just been destroyed. It sinks in a cloud of dust while loose parts fly off, and
/// then disappears. Units nearby cheer if they have no enemy left.
/// </summary>
/// <param name="looseParts">The parts that fly off.</param>
/// <param name="crashEffect">The effect around the building.</param>
public sealed class Collapse(IEnumerable<MeshPiece> looseParts, Template<VfxObject> crashEffect) : SceneComponent
{
    private readonly List<Transform> _flyingParts = [];

    protected override void OnCreated()
    {
        foreach (var piece in looseParts)
        {
            // Not a prop: those never fade out, but right in front of the hero the parts have to fade with the
            // building.
            _flyingParts.Add(Object.Add(new SceneObject(piece.Mesh.Name)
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
        crashEffect.Show(Transform.Position);
        foreach (var body in Onlookers.Near(Object))
        {
            if (body.GetInParents<CharacterView>() is { AttackedUnit: null })
                body.Get<StateAnimator>()!.SetTrigger(UnitAnimations.Jeer);
        }

        foreach (var part in _flyingParts)
        {
            // The small offset is for parts exactly in the middle.
            var direction = (part.Position - Transform.Position) with { Y = 0 } + new Vector3(0, 0, 0.01f);
            var randomOffset = SeededRandom.Offset(part.LocalPosition, 1);
            var velocity = Vector3.Normalize(direction) * 3 + new Vector3(0, 4 + randomOffset.Y, 0);
            part.Fling(velocity, spin: randomOffset * 260, Transform.Position.Y);
        }
    }
}
