using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Places;

/// <summary>Rises beside a price with each part that is paid: nothing of it is lost, and one sees from afar how much it is.</summary>
/// <param name="paid">Its fill is the share.</param>
internal sealed class PaidWall(Image paid) : SceneComponent
{
    private MeshRenderer _wall = null!;

    public static SceneObject Beside(Image paid) => new("Paid")
    {
        // Behind the stone: the hero who pays doesn't hide it, and it doesn't hide him.
        Transform = { LocalPosition = new Vector3(0.95f, 0, 1.15f) },
        Components = { new MeshRenderer(Groundwork.Begun[0]) { Enabled = false }, new PaidWall(paid) },
    };

    protected override void OnCreated() => _wall = Get<MeshRenderer>()!;

    protected override void OnUpdate()
    {
        _wall.Enabled = paid.Fill > 0;
        var step = Math.Clamp((int)(paid.Fill * Groundwork.Begun.Count), 0, Groundwork.Begun.Count - 1);
        if (_wall.Mesh != Groundwork.Begun[step])
            _wall.Mesh = Groundwork.Begun[step];
    }
}
