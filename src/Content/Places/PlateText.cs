using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Places;

/// <summary>
/// What a zone says in numbers. It's large on its plate; over the hero, who would hide it there, it's small and on a
/// board of its own, so that it hides little itself.
/// </summary>
internal abstract class PlateText : SceneComponent
{
    /// <summary>Of the size that numbers have on the plate.</summary>
    protected const float RaisedSize = 0.85f;

    /// <summary>Between the board over the hero and the lower edge of the sheet.</summary>
    protected const float Foot = 24;

    /// <summary>As large as what is written. Nobody could read numbers before a house.</summary>
    public Image Board { get; } = new(Panels.ShadeBox) { CatchesPointer = false, Color = Color.Clear };

    public bool IsRaised
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    /// <summary>What stands above the board over the hero, in units of the world.</summary>
    public virtual float Above => 0;

    protected abstract void Arrange();
}
