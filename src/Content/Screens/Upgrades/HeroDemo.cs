using Content.Models;
using Content.Theme;
using Content.Units;

namespace Content.Screens;

/// <summary>
/// Base class of live images that show the hero on a hill, with an object that he learns about. He stands at the left, where
/// no text covers him.
/// </summary>
internal abstract class HeroDemo : SceneComponent
{
    /// <summary>Height of objects next to the hero, relative to his feet. The hill is lower there.</summary>
    protected const float GroundBesideHero = -0.11f;

    /// <summary>Distance from the lower edge of the image to the grass, in world units.</summary>
    private const float GroundHeight = 0.62f;

    /// <summary>Distance of the hero from the centre of the image, in world units.</summary>
    private const float HeroOffset = 0.42f;

    private readonly SceneObject _objectRoot = new("Thing");
    private readonly MeshRenderer _tool = new(Gear.Sword[0]);

    protected HeroDemo() => Figure.PartOf(Hero, Figure.Hand).Components.Add(_tool);

    protected SceneObject Hero { get; } = Figures.Warden.Build();

    protected StateAnimator Animator => Hero.Get<StateAnimator>()!;

    public Image Picture()
    {
        var root = new SceneObject("Hero at work")
        {
            Transform = { LocalPosition = new Vector3(HeroOffset, GroundHeight, 0) },
            Components = { this },
            Children = { Hero, _objectRoot },
        };
        var stage = new LiveStage(static () => [Pictures.Put(PersonScenes.Knoll(1.9f, 1.28f), 0, GroundHeight)], root);
        return PersonScenes.Wide(stage, new Vector2(4.1f, 2.26f)).And(new HeroPicture(figure => figure.Dress(Hero)),
            new HidesHero());
    }

    /// <summary>Replaces the object next to the hero.</summary>
    protected void Show(SceneObject? sceneObject)
    {
        foreach (var child in _objectRoot.Children.ToArray())
            child.Destroy();
        if (sceneObject is not null)
            _objectRoot.Add(sceneObject).SetLayerInChildren(RenderLayers.Portrait);
    }

    /// <summary>Changes the tool in the hero's hand.</summary>
    protected void Hold(Mesh? tool)
    {
        _tool.Object.Active = tool is not null;
        if (tool is not null)
            _tool.Mesh = tool;
    }

    protected void Smile(float seconds) => Hero.Get<Expression>()!.Show(Mood.Happy, seconds);
}
