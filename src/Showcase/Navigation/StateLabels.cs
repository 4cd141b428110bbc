using Content.Theme;

namespace Showcase.Navigation;

/// <summary>Writes over each head in which state its graph is.</summary>
internal sealed class StateLabels : SceneComponent
{
    private readonly List<(BehaviourRunner Mind, Canvas Canvas, Text Text)> _labels = [];

    public void Add(BehaviourRunner mind)
    {
        var text = Labels.Bright("", 90);
        var canvas = Canvas.InWorld("State", 500, 120, text.Stretched());
        Object.Add(canvas.Object);
        _labels.Add((mind, canvas, text));
    }

    protected override void OnLateUpdate()
    {
        foreach (var (mind, canvas, text) in _labels)
        {
            text.Value = mind.StateName ?? "";
            canvas.Transform.Position = mind.Transform.Position + new Vector3(0, 2, 0);
            canvas.Transform.Rotation = Loop.Module<MainCamera>().View.Rotation;
        }
    }
}
