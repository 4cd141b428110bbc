using Content.Models;
using Content.Theme;
using Content.Units;

namespace Content.Screens;

/// <summary>
/// The hero on a hill before the world itself, with what he learns about. He stands at the left, where no words reach him.
/// </summary>
internal abstract class HeroAtWork : SceneComponent
{
    /// <summary>How far the hill falls away where things stand.</summary>
    protected const float BesideHim = -0.11f;

    /// <summary>From the lower edge of the picture to the grass.</summary>
    private const float Ground = 0.62f;

    /// <summary>From the middle of the picture.</summary>
    private const float Aside = 0.42f;

    private readonly SceneObject _thing = new("Thing");
    private readonly MeshRenderer _tool = new(Gear.Sword[0]);

    protected HeroAtWork() => Figure.PartOf(Hero, Figure.Hand).Components.Add(_tool);

    protected SceneObject Hero { get; } = Figures.Warden.Build();

    protected StateAnimator Animator => Hero.Get<StateAnimator>()!;

    public Image Picture()
    {
        var place = new SceneObject("Hero at work")
        {
            Transform = { LocalPosition = new Vector3(Aside, Ground, 0) },
            Components = { this },
            Children = { Hero, _thing },
        };
        var stage = new LiveStage(static () => [Pictures.Put(Stages.Knoll(1.9f, 1.28f), 0, Ground)], place);
        return Stages.Wide(stage, new Vector2(4.1f, 2.26f)).And(new HeroPicture(figure => figure.Dress(Hero)),
            new HidesHero());
    }

    /// <summary>In the place of the one before.</summary>
    protected void Show(SceneObject? thing)
    {
        foreach (var old in _thing.Children.ToArray())
            old.Destroy();
        if (thing is not null)
            _thing.Add(thing).SetLayerInChildren(RenderLayers.Portrait);
    }

    /// <summary>In his hand.</summary>
    protected void Hold(Mesh? tool)
    {
        _tool.Object.Active = tool is not null;
        if (tool is not null)
            _tool.Mesh = tool;
    }

    protected void Smile(float seconds) => Hero.Get<Expression>()!.Show(Mood.Happy, seconds);
}
