using Content.Screens;
using Engine.Scenes;
using Game.Rewards;
using Showcase.Widgets;

namespace Showcase.Screens;

public sealed class RestExample : UiExhibit
{
    private readonly UiRestView _view = LoadingScreens.Rest();

    public override string Group => "Screens";

    public override float PictureAfter => 2;

    public override IEnumerable<ExhibitStep> Steps() => [new("Rest", () => _view.Begin(5), 5)];

    protected override void Prepare(Scene scene) =>
        scene.Add(new SceneObject("Start") { Components = { new Beginning(_view) } });

    protected override SceneComponent Make() => _view;

    private sealed class Beginning(UiRestView view) : SceneComponent
    {
        protected override void OnStart() => view.Begin(5);
    }
}
