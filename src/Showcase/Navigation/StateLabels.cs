/*
 * Keeps one canvas per registered runner and in each late update refreshes its text, places it two
 * units above the unit and turns it to the camera.
 */
using Content.Theme;

namespace Showcase.Navigation;

/// <summary>Shows the active state of its behaviour graph above each unit.</summary>
internal sealed class StateLabels : SceneComponent
{
    private readonly List<(BehaviourRunner Runner, Canvas Canvas, Text Text)> _labels = [];

    public void Add(BehaviourRunner runner)
    {
        var text = Labels.Bright("", 90);
        var canvas = Canvas.InWorld("State", 500, 120, text.Stretched());
        // A child of this component's object, so hiding that object hides the labels too.
        Object.Add(canvas.Object);
        _labels.Add((runner, canvas, text));
    }

    protected override void OnLateUpdate()
    {
        foreach (var (runner, canvas, text) in _labels)
        {
            text.Value = runner.StateName ?? "";
            canvas.Transform.Position = runner.Transform.Position + new Vector3(0, 2, 0);
            canvas.Transform.Rotation = Loop.Module<MainCamera>().View.Rotation;
        }
    }
}
