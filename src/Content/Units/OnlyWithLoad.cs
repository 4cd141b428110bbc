using Game.Units;
using R3;

namespace Content.Units;

/// <summary>Shows its object only while the unit carries goods.</summary>
internal sealed class OnlyWithLoad : SceneComponent
{
    protected override void OnStart()
    {
        var unit = Object.GetInParents<CharacterView>()!;
        var renderer = Get<MeshRenderer>()!;
        renderer.Enabled = !unit.IsEmptyStack();
        unit.OnLoadChange.Subscribe(_ => renderer.Enabled = !unit.IsEmptyStack()).EndWith(this);
    }
}
