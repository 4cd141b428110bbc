using Engine.Drawing;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>
/// On an object whose parts are shown in place of a whole thing for a while: people behind it are seen through them too.
/// </summary>
internal sealed class StandIn(MeshRenderer whole) : SceneComponent
{
    private readonly List<MeshRenderer> _parts = [];

    protected override void OnStart()
    {
        Object.GetAllInChildren(_parts, withInactive: true);
        Loop.Module<ThingsInTheWay>().SearchAnew();
    }

    protected override void OnUpdate()
    {
        foreach (var part in _parts)
            part.Opening = whole.Opening;
    }
}
